/*
 * Tests the fitting room in two ways. The lists are first checked alone against a fixed set of
 * bundle names, without server or scene; then the room itself is played from small content, where
 * a turn of the person selector must bring other clothes and "Put on" must replace the model.
 */
namespace Velmo.Client.Tests;

public class FittingRoomTests : ServedTest
{
    /// <summary>
    /// Character 3 has bodies and faces, 15 has one of each, and 22 has nothing. Number 99 stands
    /// for bodies that fit whoever has the figure at the end of the name.
    /// </summary>
    private static readonly string[] Bundles =
    [
        "body/03/0001/mens", "body/03/0000/mens", "body/99/0002/mens", "body/99/0002/boys", "body/15/0001/mens", "face/03/0001", "face/03/0002", "face/15/0001",
        "color_variation/body/99/0002/mens/0002", "color_variation/body/99/0002/boys/0003", "head_optional/0012",
    ];

    [Fact]
    public void Everybody_is_offered_what_was_made_for_them_or_for_all_of_their_figure()
    {
        var lists = new FittingLists(static name => Bundles.Select(static it => $"live_pv/model/character/{it}").Where(it => it.Contains(name, StringComparison.Ordinal)));
        MasterGameCharacter bram = Somebody(3), marlo = Somebody(15), nobody = Somebody(22);
        // 03/0000 is not offered, and 99/0002 counts because it has a "mens" bundle.
        Assert.Equal(["03/0001", "99/0002"], lists.Bodies(bram));
        Assert.Equal(["0001", "0002"], lists.Faces(bram));
        Assert.Equal(["default", "0002"], lists.Colours(bram, "99/0002"));
        Assert.Equal(["default"], lists.Colours(bram, "03/0001"));
        // The person with id 22 could wear 99/0002 but has no face, and is left out.
        Assert.Equal([bram, marlo], lists.Characters([bram, marlo, nobody]));

        static MasterGameCharacter Somebody(int id) => new() { resourceId = id, figure = "mens", breastSize = "none" };
    }

    [Fact]
    public void What_is_chosen_is_put_on_and_another_person_begins_with_their_first_clothes()
    {
        StartServerWith(SmallContent.Folder);
        using PlayedGame game = Play(nameof(FittingRoomController), values: new() { ["person"] = "21" });
        game.Until(() => !game.IsPreparing && game.Sees("Ada Orren"));
        game.Until(() => game.FindAll<CharacterModel>().Any());
        CharacterModel before = game.FindAll<CharacterModel>().Single();
        FittingRoomController room = game.FindAll<FittingRoomController>().Single();
        game.FindAll<ViewerSelector>().Single(static it => it.Name == "characterSelector").Turn(1);
        Assert.True(game.Sees("99/0001"));
        game.Tap("Put on");
        // The old model has to be gone too, or the wait could end on the model that was there
        // before.
        game.Until(() => !before.IsAlive() && game.FindAll<CharacterModel>().Any());

        room.OnChangeProjection(true);
        game.Wait(0.1);
        Assert.Equal(["傾き:0", "回転:0"], game.Texts.Where(static it => it is "傾き:0" or "回転:0").Distinct().Order());
    }
}
