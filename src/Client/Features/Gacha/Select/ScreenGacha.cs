namespace Velmo;

/// <summary>What stands before the banner of a draw: how long it is open, its ways to draw, and what more there is to know about it.</summary>
public sealed class ScreenGacha : Component
{
    public const string SPIN_BUTTON_CELL_PATH = "Gacha/GachaSpinButtonCell";

    [Part] private readonly CustomText endAtText = null!;
    [Part] private readonly SceneObject spinButtonRoot = null!;
    [Part] private readonly GachaSpinButtonCell mainButton = null!;
    [Part] private readonly CustomButton featured = null!;
    private readonly List<GachaSpinButtonCell> spinButtonCells = [];
    private MasterGacha? masterGacha;

    private static ScreenManager Manager => ScreenManager.Instance;

    public void SetUp(MasterGacha? gacha)
    {
        if (gacha is null)
        {
            LogUtility.LogError("ガチャマスタがない");
            return;
        }

        masterGacha = gacha;
        GachaUtility.ShowDateLimit(endAtText, gacha.endAt);
        featured.SceneObject.SetActive(gacha.gachaPickups is { Length: > 0 });
        UpdateUserDataDisplay();
    }

    /// <summary>The way that brings most cards is the large one.</summary>
    public void UpdateUserDataDisplay()
    {
        MasterGachaBehavior[] ways = masterGacha?.gachaBehaviors ?? [];
        MasterGachaBehavior? main = ways.MaxBy(static it => it.spinCount);
        mainButton.Enable = main is not null;
        if (main is not null) mainButton.SetUp(main);

        MasterGachaBehavior[] others = [.. ways.Where(it => it != main)];
        while (spinButtonCells.Count < others.Length) spinButtonCells.Add(CreateButton());
        for (int i = 0; i < spinButtonCells.Count; i++)
        {
            if (i < others.Length) spinButtonCells[i].SetUp(others[i]);
            else spinButtonCells[i].Enable = false;
        }
    }

    public void OnClickRatio() => Manager.Show1ButtonDialog<GachaProvisionRateDialog>()?.Setup(masterGacha!);

    public void OnClickFeatured() => Manager.Show1ButtonDialog<GachaMemberDetailDialog>()?.Setup(masterGacha!).Forget();

    protected override void OnCreated() => mainButton.OnClickEvent = Spin;

    private GachaSpinButtonCell CreateButton()
    {
        var cell = Templates.Create(SPIN_BUTTON_CELL_PATH, spinButtonRoot).GetComponent<GachaSpinButtonCell>()!;
        cell.OnClickEvent = Spin;
        return cell;
    }

    private void Spin(MasterGachaBehavior way) => GachaUtility.Spin(masterGacha!, way, UpdateUserDataDisplay);
}
