/*
 * Announces an opened chart with the song's thumbnail, its title and the coloured name of the
 * difficulty. The overloads lead into each other: the content of a notice is cast to a
 * MasterMusicDifficulty, its musicId is looked up, and the last overload draws. If the song is not
 * found, the dialog logs that and closes itself.
 */
namespace Velmo;

/// <summary>A chart of a song is open from now on.</summary>
public sealed class MusicDifficultyUnlockDialog : NoticeDialog
{
    [Part] private readonly RectTransform thumbnailRoot = null!;
    [Part] private readonly CustomText titleText = null!;
    [Part] private readonly Graphic difficultyImage = null!;
    [Part] private readonly CustomText difficultyText = null!;

    public override void Setup(Notice notice) => Setup((MasterMusicDifficulty)notice.Content);

    public void Setup(MasterMusicDifficulty masterMusicDifficulty)
    {
        if (MasterDataManager.Instance.GetMasterMusicAll(masterMusicDifficulty.musicId) is { } song)
        {
            Setup(song, masterMusicDifficulty.MusicDifficulty);
            return;
        }

        LogUtility.LogError("MasterMusicAllが見つからない. difficultyId.{0} musicId.{1}", masterMusicDifficulty.id, masterMusicDifficulty.musicId);
        Close();
    }

    public void Setup(MasterMusicAll masterMusic, MusicDifficulty difficulty) => Safely.Run(() =>
    {
        // The name is both the key for the colour and the text shown, so easy becomes EASY in
        // both; the invariant culture keeps it the same in any language setting.
        string name = difficulty.ToString().ToUpperInvariant();
        difficultyImage.Color = ColorUtility.GetDifficultyColor(name);
        difficultyText.Content = name;
        titleText.SetWordingText("MSG_MUSIC_DIFFICULTY_UNLOCK", TextMarkup.Escape(masterMusic.music!.title ?? ""), name);
        var song = new UserResource(masterMusic.music.id, UserResource.RESOURCE_TYPE_MUSIC, 1, 1);
        UserResourceFactory.CreateThumbnail(song, thumbnailRoot, UIPartsThumbnail.Size.XL, default);
    });
}
