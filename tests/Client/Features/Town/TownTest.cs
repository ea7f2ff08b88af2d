/*
 * Builds a small served world for town tests: three areas of one layout, a lamp, two pieces of
 * music and, unless told otherwise, the base model for people. The constructor adds every bundle
 * first, then opens and fetches the catalogue, and only then creates the screens and fills the
 * master tables. Derived tests hand in further bundles through the constructor, may change the
 * tables after it, and then call OpenTown. Area, Town and Clock need that call, since they look up
 * the layer of the open screen.
 */
using System.Text;
using Velmo.Content.Areas;

namespace Velmo.Client.Tests;

/// <summary>Areas of a line each: the bay (1), a garden seen from above (3) and a Velmo world (7). Nobody lives there.</summary>
public abstract class TownTest : DeliveryTest
{
    /// <param name="more">Further bundles, each with its files.</param>
    protected TownTest(bool hasPeople = true, IReadOnlyDictionary<string, (string, byte[])[]>? more = null)
    {
        foreach ((string bundle, (string, byte[])[] files) in more ?? new Dictionary<string, (string, byte[])[]>()) Server.Add(bundle, files);
        if (hasPeople) Server.Add("area_sd/base_model", PaperFigure.Base);
        AddArea("bay", "side_view");
        AddArea("garden", "quarter_view");
        AddArea("signal", "side_view");
        Server.Add("area/area_common", ("none.txt", "-"u8.ToArray()));
        Server.Add("areaitem/lamp", ("lamp.xml", """<AreaObjectAreaItemView motions="rest, play"><Part name="root"><SpriteRenderer class="AreaSpriteRenderer"/></Part></AreaObjectAreaItemView>"""u8.ToArray()), ("rest.anim", "length 1 loops"u8.ToArray()), ("play.anim", "length 2 loops"u8.ToArray()));
        AddSounds("sound/area_bgm/normal_area", SoundDefine.BGM_AREA, 0.1f);
        AddSounds("sound/area_bgm/signal", "BGM_SIGNAL", 0.1f);
        Open();
        // Fetches what the catalogue lists at this moment, so all bundles must have been added
        // above.
        Fetch(4, null, [.. Server.Catalogue.bundles!.Keys]);
        SilentSounds.Load();
        Manager = Templates.Create<ScreenManager>();
        MasterDataManager.Instance.Data.areas = new()
        {
            [1] = new() { id = 1, assetbundleName = "bay", viewType = "side_view" },
            [3] = new() { id = 3, assetbundleName = "garden", viewType = "quarter_view" },
            [7] = new() { id = 7, assetbundleName = "signal", viewType = "side_view", areaType = MasterArea.AREA_TYPE_SPIRIT },
        };
        MasterDataManager.Instance.Data.areaPlaylists = new() { [1] = new() { id = 1, areaId = 7, assetbundleName = "signal", bgmName = "BGM_SIGNAL" } };
        // The player knows no area yet; a derived test may put in its own list before OpenTown.
        UserDataManager.Instance.AreaList = new UserAreaList();
        Step();
    }

    protected ScreenManager Manager { get; }

    protected ScreenLayerArea Area => Manager.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)!;

    protected AreaController Town => Area.AreaController;

    protected AreaClock Clock => Town.AreaClock;

    protected void OpenTown()
    {
        bool hasStarted = false;
        Manager.AddScreen(MenuScreenType.Area);
        // The layer exists only after AddScreen, so the handler can be attached no earlier; the
        // start of the area must therefore come in a later step.
        Area.OnAreaStart += () => hasStarted = true;
        Until(() => hasStarted);
        Step(30);
    }

    /// <summary>
    /// The door of the bay leads to area 3, and the doors of garden and signal lead to 1.
    /// </summary>
    private void AddArea(string name, string viewType) => Server.Add(
        $"area/{name}",
        ($"{name}.xml", Encoding.UTF8.GetBytes($"""
            <AreaDataController areaViewType="{viewType}" defaultPosition="1500 700" scrollMin="0 0" scrollMax="3600 1400">
              <AreaHour name="Hour" moments="hours"/>
              <Part name="Pers"><Part name="StaticObjects"/><Part name="DynamicObjects"/><Part name="AreaItems"><AreaObjectAreaItem name="point_01" position="1500 -900 0"/><AreaObjectAreaItem name="point_02" position="1700 -900 0"/></Part></Part>
              <Part name="View"/>
              <Part name="Icon"><AreaIconAreaChange name="door" nextAreaId="{(name == "bay" ? 3 : 1)}" nextAreaCameraPosition="1200 700"/></Part>
            </AreaDataController>
            """)),
        ("hours.json", AreaHours.Write()));
}
