/*
 * Builds a quay with a grid, a crowd's way, an item and two written scenes, and lets people live
 * on it. The constructor puts areas, scripts and figures on the test server, opens the game,
 * fetches all bundles and fills the master tables that refer to them. Enter then gives the player
 * the area with chosen scenes and opens the town. The tests step through frames and look at the
 * characters, their signs and the walkers of the crowd.
 */
using System.Text;
using Velmo.Content.Areas;
using Velmo.Content.Areas.Scenes;

namespace Velmo.Client.Tests;

/// <summary>A quay on which two people meet again and again, and a crowd passes by.</summary>
public sealed class TownPeopleTests : TownTest
{
    /// <summary>
    /// Scenes, the crowd's way and the grid file all come from this one ground, so that their cells
    /// agree.
    /// </summary>
    private const string Cells = "cells 20 x 6 of 104 x 50 at 0 778";

    public TownPeopleTests()
    {
        MasterArea quay = MasterDataManager.Instance.Data.areas![1];
        quay.assetbundleName = "quay";
        AreaGround ground = AreaGround.Read(Cells, AreaViewType.side_view);
        // The scenes become scripts scene101 and scene104, which the rows of the action set table
        // name. Scene 103 gets a row further down but no script, for the test of failures.
        TownScene[] scenes = SceneBook.Read(quay, ground, """
            scene 1 Low tide
            Sanna at 2 1, walks to 6 1, waits 1 s, laughs 2 s
            Tuli at 10 1, walks to 8 1, waits for Sanna
            talk
            Tuli: The sea is out.

            scene 4 A lamp
            Sanna at 4 1, plays 18 s right on areaitem_01 "play"
            """);
        Server.Add("area/quay", ("quay.xml", Encoding.UTF8.GetBytes($"""
            <AreaDataController areaViewType="side_view" defaultPosition="1000 700" scrollMin="0 0" scrollMax="3600 1400" grid="grid" sideViewParamater="778 0.0012">
              <AreaHour name="Hour" moments="hours"/>
              <Part name="Pers"><Part name="StaticObjects"/><Part name="DynamicObjects"/><Part name="AreaItems"><AreaObjectAreaItem name="point_01" position="500 -900 0"/></Part><Part name="WalkPaths">{AreaWay.Read("way 0 5, 3 5, 6 5 crowd 33, 34 | 2-2 at first, then every 1-1 s", ground)}</Part></Part>
              <Part name="View"/>
            </AreaDataController>
            """)), ("hours.json", AreaHours.Write()), ("grid.json", Encoding.UTF8.GetBytes(Json.Write(ground.Grid))));
        // Stored under the name of each script, which has to match the scriptId that Scene gives
        // to its row.
        Server.Add("actionset/group1", [.. scenes.Select(static scene => ($"{scene.Script}.json", Encoding.UTF8.GetBytes(Json.Write(SceneScript.Write(scene, AreaViewType.side_view)))))]);
        foreach (string model in (string[])["chr_001", "chr_002", "mob_033", "mob_034"]) Server.Add($"area_sd/{model}", PaperFigure.Person(model));
        Open();
        // Comes after all calls of Server.Add, because it takes the names from the catalogue as it
        // is now.
        Fetch(4, null, [.. Server.Catalogue.bundles!.Keys]);

        CachedMaserDataAll tables = MasterDataManager.Instance.Data;
        tables.character2ds = new()
        {
            [1] = new() { id = 1, characterId = 1, characterType = "game_character" }, [2] = new() { id = 2, characterId = 2, characterType = "game_character" },
            [33] = new() { id = 33, characterId = 1, characterType = "mob" }, [34] = new() { id = 34, characterId = 2, characterType = "mob" },
        };
        tables.costume2ds = new() { [1] = Costume(1, "chr_001"), [2] = Costume(2, "chr_002"), [33] = Costume(33, "mob_033"), [34] = Costume(34, "mob_034") };
        tables.actionSets = new() { [101] = Scene(101), [103] = Scene(103), [104] = Scene(104) };
        tables.areaItems = new() { [1] = new() { id = 1, areaId = 1, spawnPoint = "point_01", assetbundleName = "lamp" } };
    }

    [Fact]
    public void People_meet_again_and_again_and_one_of_them_has_news()
    {
        Enter(101);
        ActionSetPlayer scene = Scenes.CurrentPlayers[101];
        Assert.Equal([1, 2], Town.SpawnCharacters.Keys.Order());
        AreaObjectCharacter sanna = Town.SpawnCharacters[1], tuli = Town.SpawnCharacters[2];
        // Two people share the scene but only one wears the sign of news.
        Assert.Single(Town.SpawnCharacters.Values, static it => it.ViewComponent.CurrentStatusIcon == AreaObjectCharacterView.StatusIconType.New);
        Assert.Equal(("areatalk_101", "unread"), (tuli.ScenarioId, Scenes.GetReadScenarioStatus(101)));

        Town.IsBackdrop = true;
        Assert.Empty(Signs());
        Town.IsBackdrop = false;
        Assert.Single(Signs());

        // Some minutes of uneven frames.
        var random = new RandomNumbers(3);
        int meetings = 0;
        for (double time = 0; time < 200;)
        {
            double frame = random.Range(0.01f, 0.04f);
            Step(1, frame);
            time += frame;
            if (!IsLaughing(sanna)) continue;
            // Counts frames of laughter, not meetings. A laugh of 2 s has about 80 frames of 0.025
            // s, so more than 500 of them need the scene to come round several times.
            meetings++;
            // Tuli waits at the end of the walk, so no laugh may begin before 8,1 is reached or
            // last after it is left.
            Assert.Equal(new AreaCell(8, 1), tuli.CellPosition);
        }

        Assert.True(meetings > 500);
        Assert.Equal(0, GarbageOf(() => Step(300)));
        Scenes.AlreadyReadScenario(101);
        Assert.Equal("already_read", scene.UserActionSet.status);
        Assert.All(Town.SpawnCharacters.Values, static it => Assert.Equal(AreaObjectCharacterView.StatusIconType.None, it.ViewComponent.CurrentStatusIcon));

        AreaSpriteRenderer[] Signs() => [.. Town.GetComponentsInChildren<AreaSpriteRenderer>().Where(static it => it.SortingLayerName == "AreaIcon")];

        static bool IsLaughing(AreaObjectCharacter somebody) => somebody.CurrentActionSetDetailPlayer!.CurrentPath.MotionName.Contains("laugh", StringComparison.Ordinal);
    }

    [Fact]
    public void A_scene_that_cannot_be_played_leaves_nobody_behind()
    {
        // Scene 101 now lacks a costume for its second person, and 103 lacks its script. Both are
        // dropped, and the first person, whose costume is there, must not remain either.
        MasterDataManager.Instance.Data.costume2ds!.Remove(2);
        Enter(101, 103);
        // Cuts away what stands before the message and the details after it, so that only the
        // stable middle is compared.
        Assert.Equal(["actionset load error:scene103", "costume2D is null. character2dId:2"], TakeErrors().Select(static line => line.Split(']', '>')[^1].Split(" costumeGroup")[0]));
        Assert.Empty(Scenes.CurrentPlayers);
        Assert.Empty(Town.SpawnCharacters);
    }

    [Fact]
    public void What_somebody_uses_makes_room_for_a_talk_with_them()
    {
        Enter(104);
        AreaObjectAreaItem lamp = Town.CurrentAreaDataContoller!.FindAreaItem(1)!;
        Town.SpawnCharacters[1].ViewFadeOutAll();
        Step(30);
        // The lamp is the item that Sanna's step plays on, so it fades out and in again with her.
        Assert.Equal(0, lamp.ColorFader!.CurrentColor.A);
        Town.SpawnCharacters[1].ViewFadeInAll();
        Step(30);
        Assert.Equal(Color.White, lamp.ColorFader.CurrentColor);
    }

    [Fact]
    public void The_crowd_comes_and_goes_without_garbage()
    {
        // Seeded before the town opens, because the first walkers are already drawn while it does.
        RandomNumbers.General = new RandomNumbers(1);
        Enter();
        Assert.Equal(["mob_0330", "mob_0340"], Walkers().Select(static it => it.Name).Order()); // Nobody meets themselves as long as others are free.
        HashSet<AreaObjectCharacter> seen = [];
        for (int i = 0; i < 900; i++)
        {
            Step(1, 0.05);
            seen.UnionWith(Walkers());
            Assert.InRange(Walkers().Length, 1, 6);
        }

        // Someone new may come every second for 45 s, yet only six objects are ever seen: walkers
        // who have left are used again.
        Assert.Equal(6, seen.Count);
    }

    private ActionSetController Scenes => Town.GetComponent<ActionSetController>()!;

    /// <summary>
    /// Valid from the first hour of the year to the last, so the tests do not depend on the day
    /// they run.
    /// </summary>
    private static MasterCostume2D[] Costume(int who, string model) => [new() { id = who, character2dId = who, costume2dGroupId = 1, fromMmddhh = "010100", toMmddhh = "123123", spineAssetbundleName = model }];

    private static MasterActionSet Scene(int id) => new() { id = id, areaId = 1, scriptId = $"scene{id}", scenarioId = $"areatalk_{id}" };

    /// <summary>
    /// The player's areas must be in place before the town opens. The item is owned at level 1 and
    /// each scene starts unread; without arguments only the crowd is there.
    /// </summary>
    private void Enter(params int[] scenes)
    {
        UserDataManager.Instance.AreaList = new UserAreaList
        {
            userAreas = [new UserArea { areaId = 1, areaItems = [new UserAreaItem { areaItemId = 1, level = 1 }], actionSets = [.. scenes.Select(static id => new UserActionSet(id, UserActionSet.ACTION_SET_STATUS_UNREAD))] }],
        };
        OpenTown();
    }

    /// <summary>
    /// The crowd has no master character, which tells it from the people of scenes. Walkers at rest
    /// are inactive and left out.
    /// </summary>
    private AreaObjectCharacter[] Walkers() =>
        [.. Town.CurrentAreaDataContoller!.DynamicObjectParent!.Children.Select(static it => it.GetComponent<AreaObjectCharacter>()).OfType<AreaObjectCharacter>().Where(static it => it.MasterAreaCharacter is null && it.SceneObject.ActiveInHierarchy)];
}
