/*
 * Pairs a conversation's id with its status, serialized by member names.
 */
namespace Velmo;

/// <summary>Whether the player has heard a conversation.</summary>
[MessagePackObject(true)]
public sealed class UserActionSet
{
    public const string ACTION_SET_STATUS_UNREAD = "unread";
    public const string ACTION_SET_STATUS_ALREADY_READ = "already_read";

    public int id;
    public string? status;

    /// <summary>
    /// Of the two constructors, this is the one that the deserializer must use.
    /// </summary>
    [SerializationConstructor]
    public UserActionSet()
    {
    }

    public UserActionSet(int id, string? status)
    {
        this.id = id;
        this.status = status;
    }
}
