import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { colors, FontSize, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { ProgressBar } from '@/core/widgets/ProgressBar';
import { longContent } from '@/platform/longContent';
import { QuestionItem } from './QuestionItem';
import { SectionVideo } from './SectionVideo';
import { type Entry, type SheetSection, useProgress } from './sheetState';

export interface Pointer {
  /** Brings a question into sight, out of a collapsed section too. */
  pointAt(entry: Entry): void;
}

interface SheetProps {
  sections: readonly SheetSection[];
  ref?: Ref<Pointer>;
}

/** The sections with their questions, all of them drawn from the start, and how far the user has come. */
export function Sheet({ sections, ref }: SheetProps) {
  const [collapsed, setCollapsed] = useState<readonly string[]>([]);
  const [current, setCurrent] = useState(0);
  const page = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const items = useRef(new Map<Entry, View>());
  const starts = useRef<number[]>([]);

  const open = (name: string) => setCollapsed((before) => before.filter((other) => other !== name));
  const flip = (name: string) => (collapsed.includes(name) ? open(name) : setCollapsed([...collapsed, name]));

  useImperativeHandle(ref, () => ({
    pointAt(entry) {
      const home = sections.find(({ entries }) => entries.includes(entry));
      if (home) open(home.section.tag_name);
      // By the next frame the section has its height again.
      requestAnimationFrame(() => {
        if (!content.current) return;
        items.current.get(entry)?.measureLayout(content.current, (_, top) => {
          page.current?.scrollTo({ y: top - space(3), animated: true });
        });
      });
    },
  }));

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const top = nativeEvent.contentOffset.y + touch.min;
    setCurrent(
      Math.max(
        starts.current.findLastIndex((start) => start <= top),
        0,
      ),
    );
  };

  return (
    <>
      <Progress sections={sections} name={sections[current]?.section.tag_name} />
      <ScrollView
        ref={page}
        contentContainerStyle={longContent}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onScroll={handleScroll}
      >
        <View ref={content} collapsable={false} style={styles.content}>
          {sections.map(({ section, entries }, place) => {
            const { tag_name: name, questioner_attachment: url = '', questioner_attachment_type: type = '' } = section;
            const isCollapsed = collapsed.includes(name);
            return (
              <View
                key={name}
                style={styles.section}
                onLayout={({ nativeEvent }) => {
                  starts.current[place] = nativeEvent.layout.y;
                }}
              >
                <SectionHeading name={name} isCollapsed={isCollapsed} onPress={() => flip(name)} />
                <View style={[styles.section, isCollapsed && styles.collapsed]}>
                  {type.includes('.mp4') && !isCollapsed ? <SectionVideo url={url} /> : null}
                  {entries.map((entry, index) => (
                    <QuestionItem
                      key={entry.question.question_id}
                      entry={entry}
                      number={index + 1}
                      ref={(item) => {
                        if (item) items.current.set(entry, item);
                      }}
                    />
                  ))}
                </View>
              </View>
            );
          })}
        </View>
      </ScrollView>
    </>
  );
}

function Progress({ sections, name }: { sections: readonly SheetSection[]; name?: string }) {
  const { done, total } = useProgress(sections);
  return (
    <View style={styles.progress}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={[styles.small, styles.grow]}>
          {name}
        </Text>
        <Text style={styles.small}>{`${done} of ${total} answered`}</Text>
      </View>
      <ProgressBar value={done} of={total || 1} label="Answered" />
    </View>
  );
}

function SectionHeading({ name, isCollapsed, onPress }: { name: string; isCollapsed: boolean; onPress: () => void }) {
  return (
    <Pressable role="button" aria-label={name} aria-expanded={!isCollapsed} onPress={onPress} style={styles.heading}>
      <Text role="heading" style={styles.name}>
        {name}
      </Text>
      <Icon name={isCollapsed ? 'arrow-down-circle' : 'arrow-up-circle'} size={26} color={colors.textSoft} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  content: { padding: space(4), paddingTop: space(2), gap: space(4) },
  section: { gap: space(3) },
  collapsed: { display: 'none' },
  progress: {
    gap: space(2),
    paddingHorizontal: space(4),
    paddingVertical: space(3),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
    backgroundColor: colors.card,
  },
  line: { flexDirection: 'row', gap: space(3) },
  grow: { flex: 1 },
  small: { color: colors.textSoft, fontSize: FontSize.s },
  heading: { minHeight: touch.min, flexDirection: 'row', alignItems: 'center', gap: space(3) },
  name: { flex: 1, color: colors.text, fontSize: FontSize.l, fontWeight: '600' },
});
