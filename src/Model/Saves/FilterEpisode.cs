namespace Velmo;

/// <summary>What a card list can be filtered by: how far the cards' stories are read.</summary>
public enum FilterEpisode
{
    All = 0,
    Unread = 1,
    FirstUnread = 2,
    LastUnread = 3,
    AlreadyRead = 4,
}
