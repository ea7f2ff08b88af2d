namespace Velmo;

/// <summary>A draw as a tab shows it: by the sign that hangs before it.</summary>
public abstract class GachaTabViewData(int id, MasterGacha gacha, string logoBundle) : UIPartsTabListImageCell.ImageViewData(id, logoBundle, LogoFile)
{
    public const string LogoFile = "logo";

    public MasterGacha MasterGacha { get; } = gacha;
}
