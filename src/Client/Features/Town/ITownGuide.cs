namespace Velmo;

/// <summary>The home screen, for whoever sends the player into the town.</summary>
public interface ITownGuide
{
    /// <summary>Goes to an area, if need be, and into a shop there.</summary>
    /// <param name="commonValue">What the shop's screen wants to know.</param>
    void ChangeAreaAndFocusShop(MenuScreenType screenType, int areaId, object? commonValue);

    /// <summary>Lets home come with another area behind it.</summary>
    void ChangeArea(int areaId);
}
