namespace Velmo;

/// <summary>Somebody whose cards can be seen.</summary>
public sealed class AssetViewerCharacterIconCell : ListViewItem
{
    [Part] private readonly UIPartsCharacterIcon icon = null!;

    public void Setup(MasterGameCharacter character) => icon.Setup(character.id, UIPartsCharacterIcon.Size.L);
}
