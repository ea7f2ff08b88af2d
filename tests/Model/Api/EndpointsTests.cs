/*
 * Checks that PathFor escapes what a player typed, so that slashes and question marks start no new
 * segment or query, and refuses an empty text and the dot segments.
 */
namespace Velmo.Model.Tests.Api;

public sealed class EndpointsTests
{
    [Theory]
    [InlineData("ab12", "inherit/user/ab12?isExecuteInherit=True")]
    [InlineData("../system?x=1#", "inherit/user/..%2Fsystem%3Fx%3D1%23?isExecuteInherit=True")]
    [InlineData("", null)]
    [InlineData(".", null)]
    [InlineData("..", null)]
    public void What_a_player_typed_stays_one_piece_of_the_path(string typed, string? path)
    {
        string PathFor() => Endpoints.PostUserInheritAPI.PathFor(typed, true);
        if (path is null) Assert.Throws<ArgumentException>(PathFor);
        else Assert.Equal(path, PathFor());
    }
}
