/*
 * Hands the Home screen type to TownPage, which does the rest.
 */
namespace Velmo;

public sealed class HomePage : TownPage
{
    protected override MenuScreenType Screen => MenuScreenType.Home;
}
