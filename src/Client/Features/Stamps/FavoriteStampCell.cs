/*
 * Shows one place for a favourite stamp: picture and backing appear together when it is filled,
 * and the selection mark is switched separately.
 */
namespace Velmo;

/// <summary>A place for a favourite stamp.</summary>
public sealed class FavoriteStampCell : Component
{
    [Part] private readonly UIPartsThumbnail stampBody = null!;
    [Part] private readonly SceneObject whiteWrap = null!;
    [Part] private readonly SceneObject selectedMark = null!;
    private int? stampId;

    public bool IsSelected { get => selectedMark.ActiveSelf; set => selectedMark.SetActive(value); }

    /// <param name="id">None for an empty place.</param>
    public void Setup(int? id)
    {
        // Skips the loading when the stamp is unchanged, as ShowFavorites sets up all cells after
        // each choice.
        if (id != stampId && id is { } stamp) stampBody.Load(stamp);
        stampId = id;
        stampBody.SceneObject.SetActive(id is not null);
        whiteWrap.SetActive(id is not null);
    }
}
