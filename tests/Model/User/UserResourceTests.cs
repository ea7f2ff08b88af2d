/*
 * Checks that amounts join when type and number match: 50 + 70 coins make 120 at the first coin's
 * place, while materials 1 and 2 stay apart.
 */
namespace Velmo.Model.Tests;

public sealed class UserResourceTests
{
    [Fact]
    public void Only_the_same_things_are_added_up()
    {
        UserResource[] all = [new(0, "coin", 0, 50), new(1, "material", 0, 2), new(1, "costume_3d", 1, 1), new(0, "coin", 0, 70), new(2, "material", 0, 3)];
        Assert.Equal([("coin", 0, 120), ("material", 1, 2), ("costume_3d", 1, 1), ("material", 2, 3)], UserResource.AddUp(all).Select(static it => (it.resourceType!, it.resourceId, it.quantity)));
    }
}
