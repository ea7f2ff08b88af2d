namespace Velmo.Server;

/// <summary>What goes on in the player's town.</summary>
internal static class Areas
{
    public static void AddTo(ApiRoutes routes) => routes.On(Endpoints.GetUserAreaAPI, static call => new UserAreaList { userAreas = call.Player.Data.userAreas });
}
