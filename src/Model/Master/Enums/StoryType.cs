namespace Velmo;

/// <summary>The kinds of stories. Read reports name them by these words.</summary>
public enum StoryType
{
    unit_story = 0,
    special_story = 1,
    card_story = 2,
    self_introduction_story = 3,
    event_story = 4,
}
