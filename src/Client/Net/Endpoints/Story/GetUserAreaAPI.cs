namespace Velmo;

/// <summary>Reads what goes on in the town.</summary>
public sealed class GetUserAreaAPI() : APICaller<EmptyRequest, UserAreaList>(Endpoints.GetUserAreaAPI)
{
    /// <summary>For routines that wait for it frame by frame.</summary>
    public bool IsSuccess { get; private set; }

    protected override void OnSuccess(UserAreaList response) => IsSuccess = true;
}
