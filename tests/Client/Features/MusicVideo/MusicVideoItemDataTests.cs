/*
 * Checks which songs MusicVideoItemData.Create lists for a tag, in which order and with which
 * singer. It needs no screen: the constructor fills the master data with five small songs, and the
 * tests compare song ids or the chosen vocal.
 */
using Velmo.Client.Tests.Features.Music;

namespace Velmo.Client.Tests.Features.MusicVideo;

/// <summary>Five songs, of which the third has no video. The fourth is the oldest, 1 and 2 came out together.</summary>
public sealed class MusicVideoItemDataTests : ClientTest
{
    public MusicVideoItemDataTests()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        SongTables.Load(Enumerable.Range(1, 5));
        CachedMaserDataAll data = MasterDataManager.Instance.Data;
        // Dates are 100 for song 4, 200 for 1, 2 and 3, and 300 for 5. By delivery that gives 4 1
        // 2 5, where 1 and 2 tie and stay in the order of their ids.
        foreach (MasterMusicAll song in data.musicAlls!.Values) (song.haveMV, song.music!.publishedAt) = (song.id != 3, song.id == 4 ? 100 : song.id == 5 ? 300 : 200);
        // Of the three tagged songs 3 has no video and 99 is not among the five, so only 2 is
        // left.
        data.musicTags![MusicTag.vokari] = [new MasterMusicTag { musicId = 3 }, new MasterMusicTag { musicId = 99 }, new MasterMusicTag { musicId = 2 }];
    }

    [Theory]
    [InlineData(MusicTag.all, MusicVideoSortKey.Default, "1 2 4 5")]
    [InlineData(MusicTag.all, MusicVideoSortKey.DeliveryOrder, "4 1 2 5")]
    [InlineData(MusicTag.vokari, MusicVideoSortKey.Default, "2")]
    [InlineData(MusicTag.other, MusicVideoSortKey.Default, "")]
    public void Shows_the_songs_with_a_video(MusicTag tag, MusicVideoSortKey sort, string expected) =>
        Assert.Equal(expected, string.Join(' ', MusicVideoItemData.Create(tag, sort, DefaultMusicType.velmo).Select(static song => song.MusicId)));

    /// <summary>Song 2 was last played with its version 23.</summary>
    [Fact]
    public void Looking_at_videos_does_not_change_who_sings_when_one_plays()
    {
        SongTables.Own(2);
        MusicSettingDataList.Change(2, static setting => setting.VocalId = 23);
        MusicViewDataBase song = MusicVideoItemData.Create(MusicTag.vokari, MusicVideoSortKey.Default, DefaultMusicType.original_music).Single();
        // The list shows version 22 for original_music, while the stored choice of 23 stays as it
        // was.
        Assert.Equal((22, 23), (song.MasterMusicVocal!.id, MusicSettingDataList.LoadFromStorage().GetSettingData(2).VocalId));
    }
}
