namespace Velmo.Server;

/// <summary>Stories: what has come within reach opens by itself.</summary>
internal sealed partial class Progress
{
    /// <summary>Opens the episodes that wait for nothing any more, and tells of those of the units.</summary>
    public void OpenEpisodes()
    {
        HashSet<int> opened = Episodes.Open(data, tables.unitStories!.Values, tables.specialStories!.Values, tables.cardEpisodes!.Values);
        if (opened.Count > 0) Tell(topic => topic.topicType == MasterTopic.TOPICTYPE_UNIT_STORY_EPISODE && opened.Contains(topic.topicTypeId));
    }

    private void Tell(Func<MasterTopic, bool> isNew) => data.unreadUserTopics =
    [
        .. data.unreadUserTopics!,
        .. tables.topics!.Values.Where(isNew)
            .Select(topic => new UserTopic { userId = player.Id, topicId = topic.id, topicStatus = UserTopic.TOPIC_STATUS_UNREAD }),
    ];
}
