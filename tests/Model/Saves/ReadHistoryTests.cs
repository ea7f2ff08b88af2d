/*
 * Checks that read marks from callers holding different copies end up in one stored record, and
 * outlast a save that fails. The tests share one folder and the object that LoadFromStorage hands
 * out, so the constructor resets both before a test. The last test pins the names under which the
 * record is written.
 */
using Kt;
using Velmo.Model.Tests.Common;

namespace Velmo.Model.Tests.Saves;

public sealed class ReadHistoryTests : IDisposable
{
    private readonly LogCapture log = new();

    public ReadHistoryTests()
    {
        // A save makes LoadFromStorage forget its shared object; the delete then removes the file
        // this save wrote.
        ReadHistoryData.SaveToStorage(new ReadHistoryData());
        PersistentDataUtility.DeleteAllData();
    }

    public void Dispose() => log.Dispose();

    [Fact]
    public void Those_who_save_late_take_nothing_from_others()
    {
        ReadHistoryData shop = ReadHistoryData.LoadFromStorage();
        Assert.Same(shop, ReadHistoryData.LoadFromStorage());
        shop.ShopItemIds!.Add(1);
        ReadHistoryData.SaveToStorage(shop);

        ReadHistoryData news = ReadHistoryData.LoadFromStorage();
        Assert.NotSame(shop, news);
        news.NewsIds!.Add(5);
        news.CharacterRankBadge!.BadgeSum = 3;
        ReadHistoryData.SaveToStorage(news);

        // This copy lacks news mark 5, yet its save adds to the stored record instead of replacing
        // it.
        shop.ShopItemIds.Add(2);
        ReadHistoryData.SaveToStorage(shop);
        ReadHistoryData all = ReadHistoryData.LoadFromStorage();
        Assert.Equal((2, 1, 3), (all.ShopItemIds!.Count, all.NewsIds!.Count, all.CharacterRankBadge!.BadgeSum));
    }

    [Fact]
    public void Marks_that_cannot_be_saved_are_kept()
    {
        string file = PersistentDataUtility.GetFilePathName(typeof(ReadHistoryData));
        // A filled folder at the file's path makes the write fail.
        Directory.CreateDirectory(file + "/in the way");
        ReadHistoryData data = ReadHistoryData.LoadFromStorage();
        data.PenlightIds!.Add(4);
        ReadHistoryData.SaveToStorage(data);
        Assert.Contains(4, ReadHistoryData.LoadFromStorage().PenlightIds!);
        Directory.Delete(file, recursive: true);
        ReadHistoryData.SaveToStorage(data);
        // Reads the file itself, past the shared object, which would hold 4 even after a failed
        // save.
        Assert.Contains(4, PersistentDataUtility.Load<ReadHistoryData>()!.PenlightIds!);
    }

    [Fact]
    public void The_file_has_thirteen_names()
    {
        byte[] bytes = BinarySerializer.Serialize(new ReadHistoryData { Costume3dIds = [5, 9], PenlightIds = [] });
        using var json = System.Text.Json.JsonDocument.Parse(MessagePack.MessagePackSerializer.ConvertToJson(bytes, cancellationToken: TestContext.Current.CancellationToken));
        // A null prints as empty text, so TrimEnd leaves the bare name, while an empty list keeps
        // its =[].
        Assert.Equal(
            "NewsIds ShopItemIds Costume3dShopItemGroupIds BillingShopItemIds LiveMissionPeriodId VirtualShopItemIds Costume3DIds=[5,9] "
            + "AvatarCostumeIds AvatarAccessoryIds AvatarCoordinateIds PenlightIds=[] AvatarMotionIds CharacterRankBadge",
            string.Join(' ', json.RootElement.EnumerateObject().Select(static it => $"{it.Name}={it.Value}".TrimEnd('='))));
    }
}
