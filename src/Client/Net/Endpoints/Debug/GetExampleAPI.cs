namespace Velmo;

/// <summary>Shows the form of a call that a file answers.</summary>
public sealed class GetExampleAPI() : APICaller<EmptyRequest, ExampleResponse>(Endpoints.GetExampleAPI);
