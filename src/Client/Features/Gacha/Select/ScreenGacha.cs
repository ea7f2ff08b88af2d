namespace Velmo;

/// <summary>What stands before the banner of a draw: how long it is open, its ways to draw, and what more there is to know about it.</summary>
public sealed class ScreenGacha : Component
{
    public const string SPIN_BUTTON_CELL_PATH = "Gacha/GachaSpinButtonCell";

    [Part] private readonly CustomText endAtText = null!;
    [Part] private readonly SceneObject spinButtonRoot = null!;
    [Part] private readonly GachaSpinButtonCell mainButton = null!;
    [Part] private readonly CustomButton featured = null!;
    [Part] private readonly SceneObject movieRoot = null!;
    [Part] private readonly GachaMovie movie = null!;
    private readonly List<GachaSpinButtonCell> spinButtonCells = [];
    private MasterGacha? masterGacha;

    /// <summary>Something else is looked at: the banner shall wait.</summary>
    public Action? OnMovieOpened { get; set; }

    public Action? OnMovieClosed { get; set; }

    private static ScreenManager Manager => ScreenManager.Instance;

    public void SetUp(MasterGacha? gacha)
    {
        if (gacha is null)
        {
            LogUtility.LogError("ガチャマスタがない");
            return;
        }

        masterGacha = gacha;
        Dates.ShowEnd(endAtText, "MSG_DATE_LIMIT", gacha.endAt);
        featured.SceneObject.SetActive(gacha.gachaPickups is { Length: > 0 });
        movieRoot.SetActive(!string.IsNullOrEmpty(gacha.movieAssetbundleName));
        movie.Show(gacha).Forget();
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

    /// <summary>There is one movie at a time: the small one waits until the large one has gone.</summary>
    public void OnClickMovie()
    {
        if (!movie.IsPlaying) return;
        OnMovieOpened?.Invoke();
        movie.Show(null).Forget();
        Manager.Show1ButtonDialog<GachaMovieDialog>(onClickOK: Resume)?.Setup(masterGacha!);
    }

    public void Unload() => movie.Show(null).Forget();

    protected override void OnCreated() => mainButton.OnClickEvent = Spin;

    private GachaSpinButtonCell CreateButton()
    {
        var cell = Templates.Create(SPIN_BUTTON_CELL_PATH, spinButtonRoot).GetComponent<GachaSpinButtonCell>()!;
        cell.OnClickEvent = Spin;
        return cell;
    }

    private void Resume()
    {
        OnMovieClosed?.Invoke();
        movie.Show(masterGacha).Forget();
    }

    private void Spin(MasterGachaBehavior way) => GachaUtility.Spin(masterGacha!, way, UpdateUserDataDisplay);
}
