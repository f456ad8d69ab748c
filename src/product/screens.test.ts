import { testScreens } from '@/testing/testScreens';
import { samples } from './samples';

testScreens(samples);
