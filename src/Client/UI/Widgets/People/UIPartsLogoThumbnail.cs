namespace Velmo.UI;

/// <summary>A unit's logo, or a word in its place where any unit will do.</summary>
public sealed class UIPartsLogoThumbnail : Component
{
    [Part] private readonly CustomImage logo = null!;
    [Part] private readonly CustomText any = null!;

    public enum LogoThumbnailSize
    {
        SmailOutline = 0,
    }

    public void Setup(UnitType type, LogoThumbnailSize size)
    {
        logo.Enabled = type is >= UnitType.vokari and <= UnitType.tockthread;
        any.Enabled = !logo.Enabled;
        if (logo.Enabled) logo.SpriteName = $"logo_{type}";
    }
}
