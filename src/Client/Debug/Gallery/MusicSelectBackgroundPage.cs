/*
 * Adds the background layer, fetches it at once and sets its difficulty to expert, then its jacket
 * to the song that FindSong returns for 0.
 */
namespace Velmo;

/// <summary>The light of a jacket behind a music select.</summary>
public sealed class MusicSelectBackgroundPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager.Instance.AddScreen(MenuScreenType.MusicSelectBackground);
        var background = ScreenManager.Instance.GetLayerComponent<ScreenLayerMusicSelectBackground>(MenuScreenType.MusicSelectBackground)!;
        background.ChangeDifficulty(MusicDifficulty.expert);
        background.ChangeJacket(FindSong(0));
    }
}
