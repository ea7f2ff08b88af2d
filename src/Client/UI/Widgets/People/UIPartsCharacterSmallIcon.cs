namespace Velmo.UI;

/// <summary>The face of a character, drawn for small places.</summary>
public sealed class UIPartsCharacterSmallIcon : ListViewItem
{
    [Part] private readonly CustomImage iconImage = null!;

    public int CharacterId
    {
        get;
        set
        {
            field = value;
            iconImage.SpriteName = "chr_ts_90_" + UIPartsCharacterIcon.ResourceName(value);
        }
    }

    public void Setup(int characterId) => CharacterId = characterId;
}
