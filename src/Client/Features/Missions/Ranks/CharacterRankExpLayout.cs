/*
 * Draws the experience within one rank as a row of notes and can count it up point by point. Setup
 * draws a total at once. Play starts Run, which lets AddPoint light one note after another,
 * celebrate a rank when it is reached, and calls back at the end. The field animation holds the
 * token source of the running count; Stop cancels and clears it.
 */
namespace Velmo;

/// <summary>The experience of a character's rank, point by point: a note for each that the next rank asks for.</summary>
public sealed class CharacterRankExpLayout : Component
{
    private const string Type = MasterLevel.LEVEL_TYPE_CHARACTER;

    [Part] private readonly SceneObject icons = null!;
    private RankExpIcon[] expIcons = [];
    private CancellationTokenSource? animation;

    /// <summary>Shows the rank, and answers when a new one is reached.</summary>
    public UIPartsCharacterRankBadge? RankBadge { get; set; }

    /// <summary>As many points as the dearest rank asks for.</summary>
    public int Most { get; set; } = 56;

    public float AnimIntervalExpSec { get; set; } = 0.12f;

    public float AnimIntervalRankSec { get; set; } = 0.6f;

    public float AnimStartWaitSec { get; set; } = 0.3f;

    public float AnimEndWaitSec { get; set; } = 0.8f;

    private static int HighestRank => LevelUtility.GetLvMax(Type);

    public void Setup(int totalExp)
    {
        int rank = RankOf(totalExp);
        (int begin, int end) = Span(Math.Min(rank, HighestRank - 1));
        // The highest rank has no next one to measure against, so the span before it is shown
        // full. If rank 5 began at 100 and rank 6 at 150, a total of 120 would light 20 of 50
        // notes.
        UpdateExp(rank == HighestRank ? end - begin : totalExp - begin, end - begin);
        RankBadge?.Setup(rank);
    }

    /// <summary>Lights some of so many notes.</summary>
    public void UpdateExp(int currectExp, int maxExp)
    {
        if (maxExp > expIcons.Length)
        {
            LogUtility.LogError("maxExpが最大表示数を超えているため最大表示数に丸めます. maxExp.{0} 最大表示数.{1},", maxExp, expIcons.Length);
            maxExp = expIcons.Length;
        }

        for (int i = 0; i < expIcons.Length; i++)
        {
            expIcons[i].SceneObject.SetActive(i < maxExp);
            expIcons[i].Stop();
            expIcons[i].Enable = i < currectExp;
        }
    }

    public void Play(int startTotalExp, int endTotalExp, Action? onFinished)
    {
        // Ends an earlier count first, so that two never light the same notes.
        Stop();
        animation = new CancellationTokenSource();
        Run(startTotalExp, endTotalExp, onFinished, animation.Token).Forget();
    }

    public void Stop()
    {
        animation?.Cancel();
        animation = null;
        foreach (RankExpIcon icon in expIcons) icon.Stop();
        RankBadge?.Stop();
    }

    public bool IsPlay() => animation is not null;

    protected override void OnCreated()
    {
        // Most is read only here, so a later change adds no notes. A rank that asks for more is
        // cut to this number in UpdateExp and AddPoint.
        expIcons = [.. Enumerable.Range(0, Most).Select(_ => Templates.Create<RankExpIcon>(icons))];
        foreach (RankExpIcon icon in expIcons) icon.SceneObject.SetActive(false);
    }

    protected override void OnDestroyed() => animation?.Cancel();

    private static int RankOf(int totalExp) => LevelUtility.GetLvFromExp(Type, HighestRank, totalExp);

    /// <summary>With how much experience a rank begins and ends.</summary>
    private static (int Begin, int End) Span(int rank) => (LevelUtility.GetNeedsLvUpExp(Type, rank), LevelUtility.GetNeedsLvUpExp(Type, rank + 1));

    private async Task Run(int exp, int end, Action? onFinished, CancellationToken token)
    {
        Setup(exp);
        await Pause(AnimStartWaitSec);
        do
        {
            await AddPoint(++exp, token);
            if (exp < end) await Pause(AnimIntervalExpSec);
        }
        while (exp < end);

        await Flashes(token);
        Setup(end);
        await Pause(AnimEndWaitSec);
        // Cleared before the callback, so that IsPlay already answers false inside it.
        animation = null;
        onFinished?.Invoke();

        async Task Pause(float seconds) => await Frames.Delay((int)(seconds * 1000), token: token);
    }

    /// <summary>Lights the note of one point. The last one of a rank opens the next.</summary>
    private async Task AddPoint(int totalExp, CancellationToken token)
    {
        int rank = RankOf(totalExp);
        // The total that begins a rank still fills the last note of the rank before. If rank 2
        // began at 10 and rank 3 at 30, a total of 30 would give place 30 - 10 - 1 = 19, the
        // twentieth note, and 31 would give place 0 of the next span.
        bool isNewRank = rank == HighestRank || (rank > 1 && totalExp == Span(rank).Begin);
        (int begin, int end) = Span(isNewRank ? rank - 1 : rank);
        int place = (isNewRank ? end : totalExp) - begin - 1;
        if (place >= expIcons.Length)
        {
            LogUtility.LogError("currentLvExpNoが最大表示数を超えているため最大表示数に丸めます. currentLvExpNo.{0} 最大表示数.{1},", place + 1, expIcons.Length);
            place = expIcons.Length - 1;
        }

        // The first point of a rank clears the notes of the one before and shows as many as this
        // rank asks for.
        if (place == 0) UpdateExp(0, end - begin);
        RankExpIcon icon = expIcons[place];
        icon.SceneObject.SetActive(true);
        icon.Stop();
        icon.Play();
        icon.Enable = true;
        if (!isNewRank) return;

        await Flashes(token);
        RankBadge?.Setup(rank);
        RankBadge?.Play();
        SoundManager.Instance.PlaySEOneShot("SE_RANKUP");
        await Frames.Delay((int)(AnimIntervalRankSec * 1000), token: token);
    }

    private async Task Flashes(CancellationToken token)
    {
        foreach (RankExpIcon icon in expIcons.Where(static icon => icon.SceneObject.ActiveSelf && icon.IsPlay())) await icon.CheckAnimation();
        // CheckAnimation gets no token, so a count stopped during the flashes has to be ended
        // here.
        token.ThrowIfCancellationRequested();
    }
}
