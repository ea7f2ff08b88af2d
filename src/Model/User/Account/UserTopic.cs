namespace Velmo;

/// <summary>A topic and whether the player has read it.</summary>
[MessagePackObject(true)]
public sealed class UserTopic
{
    public const string TOPIC_STATUS_CAN_NOT_READ = "can_not_read";
    public const string TOPIC_STATUS_UNREAD = "unread";
    public const string TOPIC_STATUS_ALREADY_READY = "already_read";

    public long userId;
    public int topicId;
    public string? topicStatus;
}
