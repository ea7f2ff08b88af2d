/*
 * Plays a screen with character viewers and checks the one called "near": how gestures move its
 * camera, how tall people are shown, and what happens to the old model while another is fetched,
 * fails or is overtaken. A test opens the screen through Open, which waits until all viewers show
 * somebody. Wish then only asks for a singer, and the test follows CurrentStatus until the viewer
 * has shown or failed.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>A singer with three dimensions on a flat screen.</summary>
public class CharacterViewerTests : ServedTest
{
    private const string Bodies = "GET */live_pv/model/character/body/*";

    private static readonly int[] Everybody = [.. Enumerable.Range(1, 20)];

    [Fact]
    public void Fingers_turn_somebody_around_and_bring_them_nearer()
    {
        using PlayedGame game = Open();
        UIParts3DCharacterViewer viewer = Viewer(game);
        Camera camera = StudioOf(game).GetComponentInChildren<Camera>()!;
        // This stands two levels above the camera, so turning it carries the camera around the
        // person.
        Transform turned = camera.Transform.Parent!.Parent!;
        viewer.OnDrag(new PointerGestureData { PointerCount = 1, DragDelta = [new Vector2(100, 40), default] });
        viewer.OnDrag(new PointerGestureData { PointerCount = 2, DragDelta = [new Vector2(100, 0), default] });
        Assert.Equal(33, turned.LocalEulerAngles.Y, 0.01f);

        // By so many pixels two fingers go apart; half the height that is seen then, and how high the camera stands.
        foreach ((float apart, float size, float height) in ((float, float, float)[])[(-100, 0.6f, 1.23f), (-150, 0.75f, 1.125f), (-1000, 1, 0.95f), (100, 0.9f, 1.02f), (1000, 0.5f, 1.3f)])
        {
            // Each pinch goes on from the one before, with 0.001 of size for a pixel, held between
            // 0.5 and 1. From 0.6, -150 gives 0.75, and -1000 stops at 1. The height is 1.3 - 0.7
            // × (size - 0.5), so 0.75 gives 1.125.
            viewer.OnPinchScale(new PointerGestureData { PointerCount = 2, DeltaScale = apart });
            Assert.Equal((size, height), (MathF.Round(camera.HalfHeight, 3), MathF.Round(camera.Transform.LocalPosition.Y, 3)));
        }

        // The last pinch left the size at 0.5, so a scroll of -2 adds 0.05 for each unit.
        game.Scroll((RectTransform)viewer.GetComponentInChildren<EventSystemGestureHandler>()!.Transform, -2);
        Assert.Equal(0.6f, camera.HalfHeight, 0.001f);
    }

    [Fact]
    public void Small_and_tall_people_differ_half_as_much_as_on_a_stage()
    {
        using PlayedGame game = Open();
        foreach ((int height, float shown) in ((int, float)[])[(150, 1.55f), (170, 1.65f)])
        {
            // Heights are drawn halfway to 160: 150 becomes 155 and 170 becomes 165, shown in
            // metres. The value must be set before the wish that builds the model.
            MasterDataManager.Instance.GetMasterGameCharacter(3)!.height = height;
            Wish(game, 3);
            game.Until(() => Viewer(game).CurrentStatus == ViewerStatus.Show);
            game.Wait(0.1);
            Assert.Equal(shown, StudioOf(game).GetComponentInChildren<CharacterModel>()!.Height, 0.0001f);
        }
    }

    [Fact]
    public void Of_wishes_that_come_while_clothes_are_fetched_the_last_one_is_built()
    {
        using PlayedGame game = Open();
        UIParts3DCharacterViewer viewer = Viewer(game);
        int built = 0;
        viewer.OnChangeModel = _ => built++;
        CharacterModel before = Models(game).First();
        // No frame passes between the three wishes, so all of them come before the first can be
        // built.
        foreach (int singer in (int[])[3, 6, 5]) Wish(game, singer);
        Assert.Equal(ViewerStatus.Downloading, viewer.CurrentStatus);
        Assert.True(before.IsAlive()); // Nobody vanishes meanwhile.
        game.Until(() => viewer.CurrentStatus == ViewerStatus.Show);
        game.Wait(0.1);
        // A third model would mean that the replaced one, or one of the overtaken wishes, is still
        // there.
        Assert.Equal((1, 2), (built, Models(game).Length));
    }

    [Fact]
    public void Whoever_cannot_be_fetched_leaves_the_old_one_standing_and_the_next_wish_works()
    {
        using PlayedGame game = Open();
        UIParts3DCharacterViewer viewer = Viewer(game);
        // It is asked for four times.
        Faults.Set(Bodies, new Fault { Status = 404, Times = 4 });
        Wish(game, 3);
        game.Until(() => viewer.CurrentStatus == ViewerStatus.Error);
        // The count is the same as when everybody was shown, so the failed wish took nobody away.
        Assert.Equal(2, Models(game).Length);
        Assert.NotEmpty(game.TakeErrors());

        // The four faults are used up by now. The same singer is wished for again, so a failure
        // may not be remembered.
        Wish(game, 3);
        game.Until(() => viewer.CurrentStatus == ViewerStatus.Show);
    }

    [Fact]
    public void Twenty_people_leave_as_much_behind_as_one_and_a_screen_that_is_left_nothing()
    {
        using PlayedGame game = Open();
        UIParts3DCharacterViewer viewer = Viewer(game);
        var alive = new List<AliveThings>();
        for (int round = 0; round < 10; round++)
        {
            foreach (int singer in Everybody)
            {
                Wish(game, singer);
                // In the first two rounds everybody is waited for and thus built. Later a single
                // step lies between wishes, so they overtake one another, and only the last singer
                // is waited for.
                if (round < 2 || singer == Everybody[^1]) game.Until(() => viewer.CurrentStatus == ViewerStatus.Show);
                else game.Step();
            }

            game.Wait(0.1);
            // Counts are taken with the same singer standing. The first round is left out, as it
            // may fill caches that stay.
            if (round > 0) alive.Add(AliveThings.In(game));
        }

        AliveThings.CheckNoGrowth([.. alive]);

        // The viewers are destroyed two steps after a new wish, so that a model still on its way
        // must not turn up afterwards.
        Wish(game, 1);
        game.Step(2);
        foreach (UIParts3DCharacterViewer each in game.FindAll<UIParts3DCharacterViewer>()) each.Destroy();
        game.Wait(1);
        Assert.Empty(Models(game));
        Assert.Empty(game.FindAll<ModelRenderStudioBase>(includeInactive: true));
    }

    private PlayedGame Open()
    {
        // Waits for all viewers and not just the near one, so that later counts of models start
        // from a settled screen.
        PlayedGame game = Open("SolidPeople");
        game.Until(() => game.FindAll<UIParts3DCharacterViewer>().All(static it => it.CurrentStatus == ViewerStatus.Show));
        game.Wait(0.1);
        return game;
    }

    private static UIParts3DCharacterViewer Viewer(PlayedGame game) => game.FindAll<UIParts3DCharacterViewer>().Single(static it => it.Name == "near");

    /// <summary>
    /// Takes the last studio found for that of the near viewer, so it depends on the order of
    /// FindAll.
    /// </summary>
    private static ModelRenderStudioBase StudioOf(PlayedGame game) => game.FindAll<ModelRenderStudioBase>().Last();

    /// <summary>
    /// Inactive models count as well, so one that is merely hidden is not taken for gone.
    /// </summary>
    private static CharacterModel[] Models(PlayedGame game) => [.. game.FindAll<CharacterModel>(includeInactive: true)];

    /// <summary>
    /// Takes the costume that the singer's card wears and returns at once; callers have to wait for
    /// the status themselves.
    /// </summary>
    private static void Wish(PlayedGame game, int singer)
    {
        MasterGameCharacter character = MasterDataManager.Instance.GetMasterGameCharacter(singer)!;
        UserCharacterCostume3D costume = CostumeUtility.GetWearingCostumeFromCard(character, character.unit!)!;
        Viewer(game).SetupCurrentEquipCostume(singer, costume.unit, costume.bodyCostume3dId, costume.headCostume3dId);
    }
}
