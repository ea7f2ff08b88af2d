namespace Velmo.Content.Stories;

/// <summary>Where players find an episode. The folders of the pages are called so.</summary>
internal enum StoryKind
{
    /// <summary>Of a group's own story.</summary>
    Units,

    Special,

    /// <summary>Beside a card.</summary>
    Cards,

    /// <summary>Singers introduce themselves.</summary>
    Singers,
}
