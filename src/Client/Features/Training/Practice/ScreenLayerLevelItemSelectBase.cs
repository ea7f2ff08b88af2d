namespace Velmo;

/// <summary>Practice: level and gauge move with each thing that is chosen.</summary>
public abstract class ScreenLayerLevelItemSelectBase : ScreenLayerPracticeItemSelectBase
{
    private const float PreviewTime = 0.35f;

    [Part] private readonly UIPartsNumberChanger cardLvNumberChanger = null!;
    [Part] private readonly GrowthGauge cardLvExpGauge = null!;
    [Part] private readonly LevelBadge levelBadge = null!;
    private int shownExp;
    private int shownLevel;
    private int shownCount;

    /// <summary>The list from which things are chosen now.</summary>
    protected abstract PracticeItemList Items { get; }

    protected GrowthLevels Levels { get; private set; } = null!;

    /// <summary>What is missing to the highest level.</summary>
    protected int Need => Levels.ExpOf(Levels.Highest) - Exp;

    /// <summary>What the card has learnt so far.</summary>
    protected abstract int Exp { get; }

    public void OnClickReset() => Items.Clear();

    public void OnClickAuto() => Items.ChooseBest();

    public abstract void OnClickDecide();

    protected abstract MenuScreenType ResultScreen { get; }

    protected abstract GrowthLevels LevelsOf(CardViewDataBase card);

    protected override void Show(UserCard card, MasterCard master)
    {
        Levels = LevelsOf(ViewData);
        Motion.KillAll(this);
        ShowItems();
        shownLevel = shownCount = 0;
        ShowExp(Exp);
    }

    /// <summary>Fills the lists.</summary>
    protected abstract void ShowItems();

    /// <summary>Shows what else a level changes.</summary>
    protected abstract void ShowEffects(int level);

    protected void UpdateDisplay()
    {
        decideButton.Enabled = Items.Count > 0;
        spentNotes.Fly(Items.Count - shownCount);
        shownCount = Items.Count;
        Motion.KillAll(this);
        Motion.To(() => shownExp, exp => ShowExp((int)exp), Exp + Items.Exp, PreviewTime).With(Ease.OutCubic).On(this);
    }

    /// <summary>Sends what was chosen and shows what has come of it. The screen itself changes only when the player has seen that.</summary>
    protected void Practise<TRequest, TResponse>(
        IAPICaller<TRequest, TResponse> request, Func<TResponse, UpdateExpResult?> resultOf) where TRequest : class where TResponse : class =>
        APIExecutor.Instance.Execute(request, call =>
        {
            if (call.CurrentState != APIState.SuccessComplete || resultOf(call.Response!) is not { } result) return;
            Manager.AddScreen(ResultScreen);
            Manager.GetLayerComponent<ScreenLayerPracticeResultBase>(ResultScreen)!.SetData(
                new(ViewData.CardId, result.beforeTotalExp, result.afterTotalExp, OnExitedPracticeResult));
        }, errorDialogType: AfterErrorDetectionType.Ok);

    protected virtual void OnExitedPracticeResult() => Refresh();

    private void ShowExp(int exp)
    {
        shownExp = exp;
        cardLvExpGauge.Show(Levels, Exp, exp);
        int before = Levels.At(Exp), level = Levels.At(exp);
        if (level == shownLevel) return;
        shownLevel = level;
        string highest = $"<size=32><color=#77779A>/{Levels.Highest}</color></size>";
        cardLvNumberChanger.SetUp(
            level == before ? $"{{0}}{highest}" : "{0}", $"<color={ColorUtility.FONT_COLOR_CODE_PINK}>{{0}}</color>{highest}", before, level);
        levelBadge.Show(level - before);
        ShowEffects(level);
    }
}
