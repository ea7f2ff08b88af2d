/*
 * Hands the LiveTop screen type to TownPage, which does the rest.
 */
namespace Velmo;

public sealed class LiveTopPage : TownPage
{
    protected override MenuScreenType Screen => MenuScreenType.LiveTop;
}
