namespace Velmo.Server;

/// <summary>Keeps the list of topics that the player has not read.</summary>
internal static class Topics
{
    public static void AddTo(ApiRoutes routes) => routes.On(Endpoints.PutTopicAPI, Read);

    private static SuiteUserCommonResponse Read(ApiCall call)
    {
        long topic = call.Id("topicId");
        UserDataAll data = call.Player.Data;
        data.unreadUserTopics = [.. (data.unreadUserTopics ?? []).Where(unread => unread.topicId != topic)];
        return new SuiteUserCommonResponse();
    }
}
