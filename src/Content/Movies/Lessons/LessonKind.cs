namespace Velmo.Content.Movies;

/// <summary>What a hand shows how to catch, in the order of the pages.</summary>
internal enum LessonKind
{
    Tap,
    Hold,
    Follow,
    Flick,
}
