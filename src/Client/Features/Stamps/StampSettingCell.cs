namespace Velmo;

/// <summary>One of the player's stamps; a heart marks the favourites.</summary>
public sealed class StampSettingCell : ListViewItem
{
    [Part] private readonly UIPartsThumbnail stampBody = null!;
    [Part] private readonly SceneObject settingMark = null!;

    public void Setup(int stampId, bool isFavorite)
    {
        stampBody.Load(stampId);
        settingMark.SetActive(isFavorite);
    }

    public void Mark(bool isFavorite) => settingMark.SetActive(isFavorite);
}
