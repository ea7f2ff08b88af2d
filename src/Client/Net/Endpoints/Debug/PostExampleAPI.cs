namespace Velmo;

/// <summary>Shows the form of a call that sends a record.</summary>
public sealed class PostExampleAPI(ExampleRequest request) : APICaller<ExampleRequest, ExampleResponse>(Endpoints.PostExampleAPI, request);
