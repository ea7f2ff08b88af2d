/*
 * Marks each song in the shared master data as having a video, then opens the select screen.
 */
namespace Velmo;

/// <summary>tmp</summary>
public sealed class MusicVideoSelectPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        foreach (MasterMusicAll song in MasterDataManager.Instance.Data.musicAlls!.Values) song.haveMV = true;
        Open(MenuScreenType.MusicVideoSelect);
    }
}
