/*
 * Kinds of song section, whose names double as words on song pages.
 */
namespace Velmo.Content.Music;

public enum SectionKind
{
    Intro,
    Verse,
    Build,
    Chorus,
    Break,
    Contrast,
    Last,
    End,
}
