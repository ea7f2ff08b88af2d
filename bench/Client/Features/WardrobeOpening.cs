/*
 * Times the way from the character selection into the costume selection with a chosen number of
 * costumes. Open replaces the costume table with generated rows, gives the user all of them and
 * enters once before anything is timed. Then Leave goes back before each iteration, so that Enter
 * has a real change of screen to measure.
 */
using BenchmarkDotNet.Attributes;

namespace Velmo.Client.Bench.Features;

/// <summary>What it costs to enter the wardrobe, all frames until it stands: ten times as many costumes may take twelve times as long.</summary>
[InProcess]
[WarmupCount(2)]
[IterationCount(8)]
[MemoryDiagnoser]
public class WardrobeOpening : GalleryGame
{
    private const int Singer = 4;

    private static ScreenManager Manager => ScreenManager.Instance;

    [Params(500, 5000)]
    public int Costumes { get; set; }

    [GlobalSetup]
    public void Open()
    {
        Open(MenuScreenType.LiveCostumeCharacterSelect);
        CachedMaserDataAll tables = MasterDataManager.Instance.Data;
        MasterCostume3D[] few = [.. tables.costume3ds!.Values.Where(static costume => MasterDataManager.Instance.GetMasterCostume3DModel(costume.id, UnitNames.Mastnine) is not null && costume.characterId == Singer)];
        const int firstId = 10_000_000, colors = 4;
        // Rows of the singer are reused in turn, four colours to a group. Number 5 gets id
        // 10000005, group 1, colour 1 and the texts of few[1], if there are two rows or more. An
        // empty list would fail here, as the remainder divides by its length.
        tables.costume3ds = Enumerable.Range(0, Costumes).Select(i => (Number: i, Row: few[i / colors % few.Length])).ToDictionary(static it => firstId + it.Number, static it => new MasterCostume3D
        {
            id = firstId + it.Number, seq = it.Number, costume3dGroupId = it.Number / colors, colorId = it.Number % colors, characterId = Singer, partType = it.Row.partType,
            costume3dType = it.Row.costume3dType, costume3dRarity = it.Row.costume3dRarity, name = it.Row.name, colorName = it.Row.colorName, assetbundleName = it.Row.assetbundleName,
        });
        // Each generated id needs a model entry too, and all share that of the first real row.
        foreach (int id in tables.costume3ds.Keys) tables.costume3dModels![id] = tables.costume3dModels[few[0].id];
        UserDataManager.Instance.UpdateAll(new UserDataAll
        {
            userCostume3dStatuses = [.. tables.costume3ds.Keys.Select(static id => new UserCostume3DStatus { costume3dId = id, obtainedAt = id, status = nameof(CostumeStatus.available) })],
        });
        Enter();
        Console.WriteLine($"// {Find<ScreenLayerLiveCostumeSelect>().GetComponentsInChildren<CostumeSelectCell>().Count()} cells");
    }

    [IterationSetup]
    public void Leave()
    {
        Manager.ChangeUIScreen(MenuScreenType.LiveCostumeCharacterSelect);
        Until(static () => IsStanding(MenuScreenType.LiveCostumeCharacterSelect));
        for (int i = 0; i < 60; i++) Step(); // It looks for what is new.
    }

    [Benchmark]
    public void Enter()
    {
        Manager.BootArgObject = new ScreenLayerLiveCostumeSelect.BootData(Singer, UnitType.mastnine);
        Manager.ChangeUIScreen(MenuScreenType.LiveCostumeSelect);
        while (!IsStanding(MenuScreenType.LiveCostumeSelect)) Step();
    }

    /// <summary>
    /// Both must hold: the layer itself is playing, and the manager has finished its work on the
    /// layers.
    /// </summary>
    private static bool IsStanding(MenuScreenType screen) => Manager.GetLayerComponent<ScreenLayer>(screen) is { ScreenLayerState: ScreenLayer.State.Playing } && !Manager.IsUILayerWorking;
}
