/*
 * Checks how local records are written, shared in memory, lost and deleted, in the persistent
 * folder and the temporary one. LoadFromStorage hands out one object until a successful save or a
 * delete makes it forget; Load and Deserialize go past that object to the file or bytes. Because
 * this memory outlives a single test, the constructor clears the files and the remembered objects
 * first. Several tests then count the lines in the captured log to tell an expected failure from a
 * quiet success.
 */
using System.Text;
using Kt;
using Velmo.Model.Tests.Common;

namespace Velmo.Model.Tests.Saves;

public sealed class SaveTests : IDisposable
{
    private readonly LogCapture log = new();

    public SaveTests()
    {
        // Clears the folders before the saves below: a folder left at a record's path by
        // A_failed_save_keeps_the_changes would make the save fail, and a failed save keeps the
        // old object in memory.
        PersistentDataUtility.DeleteAllData();
        TemporaryCacheDataUtility.DeleteAllData();

        // Forget what an earlier test has loaded.
        ApplicationLocalSettings.SaveToStorage(new ApplicationLocalSettings());
        UsageHistoryData.SaveToStorage(new UsageHistoryData());
        // Removes the files that the two saves have just written, so that a test which expects an
        // empty folder finds one.
        PersistentDataUtility.DeleteAllData();
    }

    public void Dispose() => log.Dispose();

    [Fact]
    public void A_record_lies_encrypted_under_its_name()
    {
        Assert.True(PersistentDataUtility.Save(new UsageHistoryData()));
        // The path is spelled out instead of taken from GetFilePathName, so a change in how files
        // are named fails here, as players' existing files would no longer be found.
        byte[] file = File.ReadAllBytes(DataFolders.PersistentData + "/inappcache/VXNhZ2VIaXN0b3J5RGF0YQ==");

        using var aes = System.Security.Cryptography.Aes.Create();
        aes.Key = "pTrsLmYoaNqdWeUh"u8.ToArray();
        // ISO10126 padding may hold random bytes before its final length byte, so two saves of one
        // record can differ on disk. The test therefore compares the decrypted bytes.
        byte[] plain = aes.DecryptCbc(file, "gHnoRtaSbEypLzMu"u8, System.Security.Cryptography.PaddingMode.ISO10126);
        // MessagePack: 82 opens a map of two entries, AE and B4 announce names of 14 and 20 bytes,
        // and C0 is nil. A record made with new thus writes null lists, whereas LoadFromStorage
        // gives empty ones.
        Assert.Equal("82AE" + Hex("StampHistories") + "C0B4" + Hex("VirtualLiveHistories") + "C0", Convert.ToHexString(plain));

        static string Hex(string text) => Convert.ToHexString(Encoding.UTF8.GetBytes(text));
    }

    /// <summary>
    /// 64 bytes are whole AES blocks that hold nonsense, 63 break the block size, and 0 is an empty
    /// file. The fixed seed gives the same bytes in every run.
    /// </summary>
    [Theory]
    [InlineData(64)]
    [InlineData(63)]
    [InlineData(0)]
    public void A_damaged_file_gives_a_new_record_and_one_line(int length)
    {
        var random = new byte[length];
        new Random(1).NextBytes(random);
        FileUtility.WriteAllBytes(PersistentDataUtility.GetFilePathName(typeof(UsageHistoryData)), random);

        UsageHistoryData data = UsageHistoryData.LoadFromStorage();
        Assert.Empty(data.StampHistories!);
        Assert.Empty(data.VirtualLiveHistories!);
        Assert.Single(log.Lines);
        // The replacement is remembered like any loaded record, so a second load neither reads the
        // file again nor logs again.
        Assert.Same(data, UsageHistoryData.LoadFromStorage());
        Assert.Equal("MSG_LOST_SAVES", Losses.Take());
        // The damaged bytes are kept beside the record, unchanged, under the added ending .old.
        Assert.Equal(random, File.ReadAllBytes($"{PersistentDataUtility.GetFilePathName(typeof(UsageHistoryData))}.old"));
    }

    [Fact]
    public void What_was_deleted_is_not_remembered_either()
    {
        // Changed in memory but not saved. Deleting the files alone would leave this true, so
        // DeleteAllData has to drop the shared object as well.
        ApplicationLocalSettings.LoadFromStorage().SkipInputNameDialog = true;
        PersistentDataUtility.DeleteAllData();
        Assert.False(ApplicationLocalSettings.LoadFromStorage().SkipInputNameDialog);
    }

    [Fact]
    public void The_two_folders_keep_their_own_files()
    {
        TemporaryCacheDataUtility.Save(new VolumeSettingData { Se = 1 });
        // A save replaces the whole record: Se is 0 afterwards, not the 1 of the save before, and
        // the folder still holds one file.
        TemporaryCacheDataUtility.Save(new VolumeSettingData { Bgm = 0.5f });
        Assert.Null(PersistentDataUtility.Load<VolumeSettingData>());
        Assert.True(TemporaryCacheDataUtility.Load<VolumeSettingData>() is { Bgm: 0.5f, Se: 0 });
        Assert.Single(Directory.GetFileSystemEntries(TemporaryCacheDataUtility.SAVE_PATH_BASE));

        Assert.True(TemporaryCacheDataUtility.Exists<VolumeSettingData>());
        Assert.True(TemporaryCacheDataUtility.Delete<VolumeSettingData>());
        Assert.False(TemporaryCacheDataUtility.Exists<VolumeSettingData>());
        // Deleting what is already gone also counts as success.
        Assert.True(TemporaryCacheDataUtility.Delete<VolumeSettingData>());

        Directory.CreateDirectory(TemporaryCacheDataUtility.SAVE_PATH_BASE + "/sub/folder");
        TemporaryCacheDataUtility.DeleteAllData();
        // Subfolders go too, but the base folder itself stays, or listing it would throw.
        Assert.Empty(Directory.GetFileSystemEntries(TemporaryCacheDataUtility.SAVE_PATH_BASE));
        Assert.Empty(log.Lines);
    }

    [Fact]
    public void A_first_launch_has_its_settings_and_writes_nothing()
    {
        ApplicationLocalSettings settings = ApplicationLocalSettings.LoadFromStorage();
        Assert.True(settings is
        {
            BoostConsumeCount: 3,
            BatteryAlert: true,
            NotifyLiveBonusMax: true,
            SkipNoteSpeedDialog: true,
            IsAdditionalVoice: false,
            NotifyAtMidnight: false,
            SkipInputNameDialog: false,
            DefaultMusicType: DefaultMusicType.velmo,
            LiveVolume: { Bgm: 1, Se: 1, Voice: 1 },
            SystemVolume: { Bgm: 1, Se: 1, Voice: 1 },
            MusicSelectLastFreeLiveSettingConfig: { MusicId: 1, DifficultyType: MusicDifficulty.easy, CategoryTabType: 0 },
            CardListSortFilterConfig.SortKey: SortKey.Get,
            CardPracticeSortFilterConfig.SortKey: SortKey.Level,
            CardSkillPracticeSortFilterConfig.SortKey: SortKey.SkillLevel,
            CardMasterLessonSortFilterConfig.SortKey: SortKey.MasterRank,
        });
        // Defaults come from memory; loading alone must not create a file.
        Assert.Empty(Directory.GetFileSystemEntries(PersistentDataUtility.SAVE_PATH_BASE));
    }

    [Fact]
    public void A_setting_that_the_file_lacks_is_off()
    {
        // A MessagePack map of one entry: 81 opens it, B1 announces a name of 17 bytes, and 5 is
        // the value.
        byte[] file = [0x81, 0xB1, .. "BoostConsumeCount"u8, 5];
        ApplicationLocalSettings settings = BinarySerializer.Deserialize<ApplicationLocalSettings>(file)!;
        // Reading starts from zero, false and null, not from the first-launch defaults:
        // SkipNoteSpeedDialog is true without a file, but false when a file lacks it. A member
        // added to a record is therefore off for everyone with an older file.
        Assert.True(settings is { BoostConsumeCount: 5, SkipNoteSpeedDialog: false, BatteryAlert: false, LiveVolume: null });
        Assert.Null(BinarySerializer.Deserialize<ApplicationLocalVersionData>(new byte[] { 0x80 })!.AssetHash);
        Assert.True(BinarySerializer.Deserialize<LiveSettingData>(new byte[] { 0x80 }) is { NoteSpeed: 0, UseCutIn: false });
        Assert.True(LiveSettingData.LoadFromStorage() is { NoteSpeed: 5, UseCutIn: true, LiveMode: LiveSettingData.LiveModeType.Default3D });
    }

    [Fact]
    public void Everyone_shares_one_object_until_a_save()
    {
        ApplicationLocalSettings settings = ApplicationLocalSettings.LoadFromStorage();
        Assert.Same(settings, ApplicationLocalSettings.LoadFromStorage());

        settings.StampOrder = 2;
        settings.CardListSortFilterConfig!.SortOrderByAsc = true;
        ApplicationLocalSettings.SaveToStorage(settings);

        ApplicationLocalSettings loaded = ApplicationLocalSettings.LoadFromStorage();
        Assert.NotSame(settings, loaded);
        // StampOrder comes back from the file, but SortOrderByAsc does not: it was set to true
        // above and is false again after the save.
        Assert.True(loaded is { StampOrder: 2, CardListSortFilterConfig.SortOrderByAsc: false });
    }

    [Fact]
    public void The_answer_to_a_sign_in_is_never_saved()
    {
        var signedIn = new ApplicationLocalVersionData { AssetHash = "a", VersionResponse = new AppVersionResponse() };
        ApplicationLocalVersionData.SaveToStorage(signedIn);
        // VersionResponse is left out of the file and can be seen only on the object that was
        // given it.
        Assert.True(ApplicationLocalVersionData.LoadFromStorage() is { AssetHash: "a", DataVersion: "", VersionResponse: null });

        ApplicationLocalVersionData.Delete();
        Assert.Equal("", ApplicationLocalVersionData.LoadFromStorage().AssetHash);
    }

    [Fact]
    public void A_failed_save_keeps_the_changes()
    {
        ApplicationLocalSettings settings = ApplicationLocalSettings.LoadFromStorage();
        settings.StampOrder = 7;

        // A folder where the file should go.
        Directory.CreateDirectory(PersistentDataUtility.GetFilePathName(typeof(ApplicationLocalSettings)));
        ApplicationLocalSettings.SaveToStorage(settings);

        Assert.Single(log.Lines);
        // Forgetting the object here would lose StampOrder 7, since nothing reached the disk.
        Assert.Same(settings, ApplicationLocalSettings.LoadFromStorage());
    }

    [Fact]
    public void A_song_is_changed_without_undoing_what_others_have_changed()
    {
        MusicSettingDataList kept = MusicSettingDataList.LoadFromStorage();
        Assert.True(kept.GetSettingData(5) is { VocalId: MusicSettingData.EMPTY_VOCAL_ID, Favorite: false });
        MusicSettingDataList.Change(5, static song => song.VocalId = 52);
        MusicSettingDataList.Change(5, static song => song.Favorite = true);
        // Change saves, so a list loaded earlier is out of date afterwards and has to be loaded
        // again.
        Assert.NotSame(kept, MusicSettingDataList.LoadFromStorage());
        // The second change starts from the result of the first, so 52 is still there beside
        // Favorite.
        Assert.True(MusicSettingDataList.LoadFromStorage().GetSettingData(5) is { VocalId: 52, Favorite: true });
    }

    [Fact]
    public void The_last_song_is_the_first_one_until_another_was_played()
    {
        // With no stored choice, SettingDataConfig falls back to song 1 on easy.
        ApplicationLocalSettings.LoadFromStorage().MusicSelectLastFreeLiveSettingConfig = null;
        var last = new MusicSelectLastFreeLiveConfig();
        Assert.True(last.SettingDataConfig is { MusicId: 1, DifficultyType: MusicDifficulty.easy, CategoryTabType: CategoryTabType.ALL });
        last.SettingDataConfig = new MusicSelectLastSettingData { MusicId = 9, DifficultyType = MusicDifficulty.master };
        last.Save();
        Assert.True(new MusicSelectLastFreeLiveConfig().SettingDataConfig is { MusicId: 9, DifficultyType: MusicDifficulty.master });
    }
}
