namespace Velmo;

/// <summary>Marks a piece of news as seen.</summary>
public sealed class PutTopicAPI(int topicId) : APICaller<EmptyRequest, SuiteUserCommonResponse>(Endpoints.PutTopicAPI, null, topicId);
