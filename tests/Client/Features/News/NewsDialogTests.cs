/*
 * Opens the news dialog against a pretend server and checks its list, its pages and what counts as
 * read. The server answers calls to the API with the items in news, names ending in png with a
 * tiny picture, and the rest with a short page. Tests change news or server.Answer first and then
 * call Open, which shows the dialog, waits for the answer and lets it settle. An id opens that
 * item's page at once, 0 the list.
 */
namespace Velmo.Client.Tests;

public sealed class NewsDialogTests : NetTest
{
    private readonly PretendServer server = new();
    /// <summary>
    /// Out of order on purpose, so that a list that only copied the answer would be noticed.
    /// </summary>
    private UserNews[] news = [Item(3), Item(1), Item(2)];

    public NewsDialogTests()
    {
        PlayAt(server.Address);
        // The news field is read at each call, not here, so a test can still replace it before it
        // opens the dialog. The picture is 2 by 2 with four bytes a pixel, hence 16 bytes.
        server.Answer = call => call.Path.Contains("/api/")
            ? server.Reply(200, new InformationResponse { informations = news })
            : PretendServer.Raw(200, call.Path.EndsWith("png") ? PictureFile.WritePng(new byte[16], 2, 2) : "<img src=\"/bug.png\"><p>We are sorry.</p>"u8.ToArray());
    }

    /// <summary>
    /// Loaded from storage each time, so it shows what was really kept.
    /// </summary>
    private static HashSet<int> Read => ReadHistoryData.LoadFromStorage().NewsIds!;

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void News_stand_in_their_order_and_bad_items_are_left_out()
    {
        news = [.. news, Item(7, path: ""), Item(8, type: "riddle")];
        NewsDialog dialog = Open(0);
        // One error for the item without a path and one for the unknown type.
        Assert.Equal(2, TakeErrors().Length);
        Assert.Equal(["Fault 1", "Fault 2", "Fault 3"], dialog.GetComponentsInChildren<NewsCell>().Select(static cell => cell.GetComponentInChildren<CustomText>()!.Content));
    }

    /// <summary>
    /// Closing from the page marks item 2 alone; going back shows the list, and with it all three
    /// count as read.
    /// </summary>
    [Theory]
    [InlineData(false, new[] { 2 })]
    [InlineData(true, new[] { 1, 2, 3 })]
    public void Who_came_for_one_item_has_read_the_others_only_after_a_look_at_the_list(bool goesBack, int[] read)
    {
        NewsDialog dialog = Open(2);
        Until(() => dialog.GetComponentsInChildren<Text>().Any(static it => it.Content == "We are sorry."));
        if (goesBack) dialog.OnClickFinishedWebPage();
        dialog.Close();
        Step(30);
        Assert.Equal(read, Read.Order());
    }

    [Fact]
    public void A_page_takes_its_pictures_with_it()
    {
        NewsDialog dialog = Open(2);
        Box frame = null!;
        // The picture comes after the page, so each link of the chain may still be null while
        // waiting.
        Until(() => (frame = dialog.GetComponentInChildren<WebPicture>()?.GetComponent<Box>()!)?.Picture is not null);
        // Held here because the frame goes with the page, and the texture is asked only
        // afterwards.
        Texture picture = frame.Picture!.Texture;
        dialog.OnClickFinishedWebPage();
        dialog.Close();
        Step(30);
        Assert.True(picture.IsDestroyed);
    }

    [Fact]
    public void A_page_without_a_paragraph_still_has_its_title_and_a_way_back()
    {
        server.Answer = call => call.Path.Contains("/api/")
            ? server.Reply(200, new InformationResponse { informations = news })
            : PretendServer.Raw(200, "<html><body></body></html>"u8.ToArray());
        List<LogLine> lines = [];
        Log.Written += lines.Add;
        NewsDialog dialog = Open(2);
        // Waits for the first log line, then 20 steps more, so that a second one would also be
        // caught by the check for exactly one.
        Until(() => lines.Count > 0);
        Step(20);
        // Both uses of lines.Add make equal delegates, with the same list and method, so this
        // removes the one added above.
        Log.Written -= lines.Add;
        Assert.Single(lines);
        Assert.Contains(dialog.GetComponentsInChildren<Text>(), static it => it.Content == "Fault 2");
        dialog.OnClickFinishedWebPage();
        Assert.Equal(3, dialog.GetComponentsInChildren<NewsCell>().Count());
    }

    [Fact]
    public void Escape_leads_from_a_page_to_the_list_and_from_there_out()
    {
        NewsDialog dialog = Open(2);
        PressEscape();
        Assert.Equal(3, dialog.GetComponentsInChildren<NewsCell>().Count());
        PressEscape();
        Assert.False(dialog.IsAlive());

        // The key is down for two steps; the 40 after it let the page or the dialog finish
        // leaving.
        void PressEscape()
        {
            Game.Devices.KeyDown(Key.Escape);
            Step(2);
            Game.Devices.KeyUp(Key.Escape);
            Step(40);
        }
    }

    [Fact]
    public void An_unknown_first_item_leaves_the_list()
    {
        Assert.Equal(3, Open(55).GetComponentsInChildren<NewsCell>().Count());
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Without_an_answer_the_dialog_goes_when_the_player_gives_up()
    {
        Func<PretendServer.Call, byte[]?> sound = server.Answer;
        server.Answer = static _ => PretendServer.Raw(500);
        NewsDialog dialog = Open(0);
        // The good answer is back before the retry, so the same dialog must fill its list from the
        // second request.
        server.Answer = sound;
        Press("Try again");
        Finish();
        Assert.Equal(3, dialog.GetComponentsInChildren<NewsCell>().Count());

        server.Answer = static _ => PretendServer.Raw(500);
        dialog = Open(0);
        Press("Cancel");
        Assert.False(dialog.IsAlive());
        // The failed requests have written errors that belong to this test.
        TakeErrors();
    }

    /// <summary>
    /// One number serves as id, place in the order and title, so a title tells where an item should
    /// stand.
    /// </summary>
    private static UserNews Item(int place, string path = "news/4.html", string type = UserNews.TYPE_BUG) =>
        new() { id = place, seq = place, title = $"Fault {place}", path = path, informationType = type, informationTag = UserNews.TAG_BUG };

    private NewsDialog Open(int first)
    {
        NewsDialog dialog = ScreenManager.Instance.Show1ButtonDialog<NewsDialog>()!;
        dialog.Setup(first, NewsDialog.WindowType.Bug);
        Finish();
        Step(20);
        return dialog;
    }
}
