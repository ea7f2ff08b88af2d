namespace Velmo;

/// <summary>A calendar of gifts. It comes in, today's gift is struck, tomorrow's begins to breathe, and the gift stands large before the player.</summary>
public abstract class ScreenLayerLoginBonusBase : ScreenLayer
{
    /// <summary>Seconds after the gift was struck.</summary>
    private const float NextDelay = 1, RewardDelay = 1.8f;

    /// <summary>Whoever taps when the gift comes, sees it nevertheless.</summary>
    private const float LeastSight = 0.5f;

    [Part] protected readonly UITextureLoader bgLoader = null!;
    [Part] protected readonly RectTransform thumbnailRoot = null!;
    [Part] protected readonly LoginRewardScreen rewardScreen = null!;
    [Part] protected readonly LoginBonusFrontCover frontCover = null!;
    [Part] private readonly CalendarStrings[] strings = null!;
    protected LoginBonusCell[] cells = [];
    protected int todayIndex;

    /// <summary>From one line of days to the next.</summary>
    protected float rowHeight;

    private DelayCall? delayMethodNext;
    private DelayCall? delayMethodReward;
    private double seenEnd;

    public new enum State
    {
        Wait = 0,
        Talk = 1,
        Receive = 2,
        Result = 3,
        End = 4,
        Closing = 5,
    }

    /// <summary>From one day to the next.</summary>
    public float Pitch { get; set; }

    /// <summary>From the lowest to the highest string.</summary>
    public float StaffHeight { get; set; }

    public State CurrentState { get; private set; }

    public Action? OnFinishLoginBonusEvent { get; set; }

    /// <summary>Comes in its place when the player wants to see no more calendars.</summary>
    public Action? OnSkipLoginBonuses { get; set; }

    /// <summary>None when the calendar does not know the day.</summary>
    private LoginBonusCell? Today => cells.ElementAtOrDefault(todayIndex);

    public void OnClickScreen()
    {
        switch (CurrentState)
        {
            case State.Receive:
                SkipReceive();
                break;
            case State.Result when Time.RealtimeSinceStartup < seenEnd:
                break;
            case State.Result or State.End:
                HideRewardScreen();
                GoOn();
                break;
        }
    }

    public void OnClickSkip()
    {
        if (CurrentState == State.Closing) return;
        OnFinishLoginBonusEvent = OnSkipLoginBonuses;
        StopDelays();
        DeactiveRewardScreen();
        Close();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        rewardScreen.OnClickEvent = OnClickScreen;
    }

    protected override void OnInitComponent()
    {
        ChangeState(State.Wait);
        DeactiveRewardScreen();
        frontCover.Setup();
    }

    protected override void OnExitStart() => StopDelays();

    protected override void OnExited() => OnFinishLoginBonusEvent?.Invoke();

    /// <summary>The calendar has been read to the end.</summary>
    protected virtual void GoOn() => Close();

    protected abstract void Remove();

    protected void Close()
    {
        ChangeState(State.Closing);
        frontCover.Hide(Remove);
    }

    protected void ShowCalendar()
    {
        if (CurrentState != State.Closing) frontCover.Show(StartReceive);
    }

    protected virtual void StartReceive()
    {
        ChangeState(State.Receive);
        for (int i = todayIndex - todayIndex % CalendarTune.Length; i < todayIndex; i++) cells.ElementAtOrDefault(i)?.Ring(i);
        Today?.SetReceiveAnimation(todayIndex, () => Pluck(Today.Note));
        SetNextWithReceiveAnimation(isDelayCall: true);
        ShowRewardScreen(Today?.ResourceBoxId ?? 0, isDelayCall: true);
    }

    protected virtual void SkipReceive()
    {
        StopDelays();
        SetNextWithReceiveAnimation(isDelayCall: false);
        ShowRewardScreen(Today?.ResourceBoxId ?? 0, isDelayCall: false);
    }

    protected void ShowRewardScreen(int resourceboxId, bool isDelayCall)
    {
        if (isDelayCall)
        {
            delayMethodReward = DelayCall.Reserve(RewardDelay, () => ShowRewardScreen(resourceboxId, isDelayCall: false));
            return;
        }

        ChangeState(State.Result);
        seenEnd = Time.RealtimeSinceStartup + LeastSight;
        if (Today is not { } today) return;
        rewardScreen.SceneObject.SetActive(true);
        rewardScreen.Setup(resourceboxId);
        rewardScreen.Promise(cells.ElementAtOrDefault(todayIndex + 1)?.ResourceBoxId ?? 0);
        rewardScreen.ComeFrom(today.Note);
        today.SkipReceiveAnimation();
    }

    protected void HideRewardScreen()
    {
        DeactiveRewardScreen();
        ChangeState(State.End);
    }

    protected void DeactiveRewardScreen() => rewardScreen.SceneObject.SetActive(false);

    protected void SetNextWithReceiveAnimation(bool isDelayCall)
    {
        if (isDelayCall) delayMethodNext = DelayCall.Reserve(NextDelay, () => SetNextWithReceiveAnimation(isDelayCall: false));
        else cells.ElementAtOrDefault(todayIndex + 1)?.SetNext();
    }

    protected void ChangeState(State state) => CurrentState = state;

    /// <summary>Takes the days that lie in the calendar, in their order, and hangs them on the strings.</summary>
    protected void RegisterThumbnail()
    {
        cells = [.. thumbnailRoot.SceneObject.Children.Select(static it => it.GetComponent<LoginBonusCell>()).OfType<LoginBonusCell>()];
        int columns = Math.Min(cells.Length, CalendarTune.Length);
        for (int i = 0; i < cells.Length; i++)
        {
            var place = new Vector2((i % columns - (columns - 1) / 2f) * Pitch, -(i / columns) * rowHeight);
            cells[i].Hang(place, CalendarTune.HeightOf(i), StaffHeight);
        }
    }

    /// <summary>A calendar of one line, whose tables are counted in days.</summary>
    /// <param name="boxOfDay">None for a day that the table lacks.</param>
    protected void Setup(UserLoginBonus? bonus, Func<int, int?> boxOfDay, UIPartsThumbnail.Size size)
    {
        RegisterThumbnail();
        int progress = bonus?.progress ?? 0;
        todayIndex = progress - 1;
        for (int day = 1; day <= cells.Length; day++)
        {
            LoginBonusCell cell = cells[day - 1];
            cell.Setup(boxOfDay(day) ?? 0, size);
            cell.SetNum(day);
            if (day < progress) cell.SetReceive();
        }

        if (Today is null) LogUtility.LogError("The calendar has no day {0}", progress);
    }

    /// <summary>The strings on which it hangs are the nearest ones that are shown.</summary>
    private void Pluck(RectTransform note) => strings.Where(static it => it.SceneObject.ActiveInHierarchy)
        .MinBy(it => MathF.Abs(it.Transform.Position.Y - note.Position.Y))?.Pluck(note);

    private void StopDelays()
    {
        delayMethodNext?.Kill();
        delayMethodReward?.Kill();
    }
}
