/*
 * Presents a song the player has received, with its jacket and title. All Setup overloads end in
 * Show; the one for a notice goes through the one for a resource.
 */
namespace Velmo;

/// <summary>A song that was won or unlocked.</summary>
public sealed class GetMusicDialog : NoticeDialog
{
    private static readonly Vector2 ThumbnailSize = new(210);

    [Part] private readonly RectTransform thumbnailRoot = null!;
    [Part] private readonly CustomText musicNameText = null!;

    public override void Setup(Notice notice) => Setup((UserResource)notice.Content);

    /// <summary>
    /// Plays no sound, unlike the overload for a resource.
    /// </summary>
    public void Setup(MasterMusicAll song) => Show(new UserResource(song.id, UserResource.RESOURCE_TYPE_MUSIC, 0, 1), song);

    public void Setup(UserResource resource)
    {
        Show(resource, MasterDataManager.Instance.GetMasterMusicAll(resource.resourceId));
        SoundManager.Instance.PlaySEOneShot("SE_REWARD_DIALOG_OPEN");
    }

    /// <summary>
    /// The song may be missing from the master data: the thumbnail is still made, but the title
    /// text stays unchanged.
    /// </summary>
    private void Show(UserResource resource, MasterMusicAll? song)
    {
        UserResourceFactory.CreateThumbnail(resource, thumbnailRoot, UIPartsThumbnail.Size.L, default)?.SetSizeDelta(ThumbnailSize);
        if (song?.music?.title is { } title) musicNameText.Content = TextMarkup.Escape(title);
    }
}
