namespace Velmo;

/// <summary>A line that somebody in the town says: it pops up over them, is written letter by letter, stays a while and is gone.</summary>
public sealed class AreaTalkBalloon : Component, IPointerHandler
{
    private const float PopTime = 0.2f, FadeTime = 0.2f, LetterTime = 0.075f, LeastWidth = 256;

    /// <summary>Seconds to read a line: these, and more for each letter.</summary>
    private const float LeastTime = 2.5f, TimeOfLetter = 0.15f;

    /// <summary>Left free at the window's edges, and beside the tail.</summary>
    private const float EdgeGap = 24, TailGap = 56;

    /// <summary>So far above home's signs lies the note to which their strings are tied.</summary>
    private const float NoteHeight = 40;

    /// <summary>Between two balloons, and how much of its way out of another's a balloon goes in a second.</summary>
    private const float BalloonGap = 12, Haste = 12;

    [Part] private readonly Box ground = null!;
    [Part] private readonly RectTransform tail = null!;
    [Part] private readonly SceneObject content = null!;
    [Part] private readonly CustomText viewText = null!;
    private Transform? target;
    private Func<Vector2>? offset;
    private Camera mapCamera = null!;
    private AreaClock? areaClock;
    private Motion? tweener;
    private Action<AreaTalkBalloon>? onFinish;
    private double timeLeft;
    private float written, lift;

    /// <summary>The key of whoever speaks.</summary>
    public int CharacterId { get; private set; }

    public bool IsPlay { get; private set; }

    /// <summary>At 0 it stays as it is.</summary>
    public float TimeScale { get; private set; } = 1;

    public string TextBody => viewText.Content;

    /// <summary>Of all that is written so far.</summary>
    public int WordCount => viewText.VisibleLength;

    /// <summary>Where the words lie, on the canvas.</summary>
    private Rect Place
    {
        get
        {
            RectTransform box = ground.RectTransform;
            return new Rect(Transform.LocalPosition.AsVector2() + box.AnchoredPosition - box.Pivot * box.Size, box.Size);
        }
    }

    /// <summary>A tap on it; without anybody who listens taps go through.</summary>
    public Action<AreaTalkBalloon>? OnClick
    {
        get;
        set
        {
            field = value;
            ground.IsHitTarget = value is not null;
        }
    }

    /// <summary>Says whom it follows.</summary>
    /// <param name="offset">From there to the tip of its tail, in units of the town.</param>
    public void SetupHUD(Transform target, Func<Vector2> offset, Camera mapCamera) => (this.target, this.offset, this.mapCamera) = (target, offset, mapCamera);

    /// <summary>Stays for as long as it takes to read it.</summary>
    public void Play(int characterId, string talkText, string voiceId, Action<AreaTalkBalloon>? onFinish) =>
        Begin(characterId, talkText, voiceId, LeastTime + TimeOfLetter * talkText.Length, null, PopTime, onFinish);

    /// <summary>Stays for so many ticks of the town, and stands still with it.</summary>
    /// <param name="cutFadeIn">On: it is there at once, as if it had been said a while ago.</param>
    public void PlayDependMapClock(
        AreaClock areaClock, double durationTick, int characterId, string talkText, string voiceId, bool cutFadeIn, Action<AreaTalkBalloon>? onFinish) =>
        Begin(characterId, talkText, voiceId, AreaClock.TickToTime(durationTick), areaClock, cutFadeIn ? 0 : PopTime, onFinish);

    /// <summary>At once, and nobody is told.</summary>
    public void Stop()
    {
        tweener?.Kill();
        IsPlay = false;
        SceneObject.SetActive(false);
    }

    /// <summary>Hides and holds it, or goes on where it stopped.</summary>
    public void Hold(bool isHeld)
    {
        TimeScale = isHeld ? 0 : 1;
        var group = this.GetComponent<CanvasGroup>()!;
        group.BlocksHits = !isHeld;
        group.FadeTo(isHeld ? 0 : 1, FadeTime);
    }

    public void OnPointerClick(PointerEvent pointer) => SystemUtility.SafeCallback(OnClick, this);

    protected override void OnUpdate()
    {
        if (timeLeft <= 0) return;
        written += Time.DeltaTime * TimeScale;
        viewText.VisibleLength = Math.Min(viewText.Content.Length, (int)(written / LetterTime));
        timeLeft -= (areaClock?.ProgressTime ?? Time.DeltaTime) * TimeScale;
        if (timeLeft <= 0) Pop(0, PopTime).OnFinish(End);
    }

    protected override void OnLateUpdate()
    {
        if (target.IsAlive()) Follow(target);
        else Stop();
    }

    private void Begin(int characterId, string talkText, string voiceId, double time, AreaClock? areaClock, float popTime, Action<AreaTalkBalloon>? onFinish)
    {
        (CharacterId, timeLeft, this.areaClock, this.onFinish) = (characterId, time, areaClock, onFinish);
        (IsPlay, OnClick, written, lift) = (true, null, 0, 0);
        SceneObject.SetActive(true);
        SceneObject.SetAsLastSibling();
        if (voiceId.Length > 0) SoundManager.Instance.PlayVoice(voiceId);
        Write(talkText);
        content.Transform.LocalScale = Vector3.Zero;
        Pop(1, popTime);
        if (target.IsAlive()) Follow(target);
    }

    /// <summary>As large as the whole line, of which nothing can be read yet.</summary>
    private void Write(string talkText)
    {
        (viewText.Content, viewText.VisibleLength) = (talkText, 0);
        Vector2 room = ground.RectTransform.Size - viewText.RectTransform.Size;
        ground.RectTransform.Size = new Vector2(MathF.Max(LeastWidth, viewText.PreferredWidth + room.X), viewText.PreferredHeight + room.Y);
    }

    private Motion Pop(float scale, float seconds)
    {
        tweener?.Kill();
        return tweener = content.Transform.ScaleTo(scale, seconds);
    }

    private void End()
    {
        Stop();
        SystemUtility.SafeCallback(onFinish, this);
    }

    private void Follow(Transform speaker)
    {
        Vector3 seen = mapCamera.WorldToScreen(speaker.Position + new Vector3(offset!() * ScreenManager.Instance.RootScale, 0));
        Vector2 place = ScreenManager.Instance.ToCanvas(seen.AsVector2()), half = ScreenManager.Instance.ContentSize / 2;
        RectTransform box = ground.RectTransform;
        float foot = box.AnchoredPosition.Y - box.Pivot.Y * box.Size.Y;
        (float left, float right) = (EdgeGap - half.X, half.X - EdgeGap);
        if (ScreenManager.Instance.IsActiveScreen(MenuScreenType.Home))
        {
            // Nobody hears who stands behind the signs; whoever stands beside them speaks to the other side.
            float signs = half.X - FreeSight.Signs.X, top = FreeSight.Signs.Y + NoteHeight - half.Y - foot;
            left = FreeSight.NotesWidth - half.X;
            if (place.Y < top) right = signs;
        }

        // Near an edge the words keep inside, as far as the tail reaches. Nobody hears half a line of somebody out of sight.
        float width = box.Size.X / 2, reach = width - TailGap;
        float shift = MathF.Max(left + width, MathF.Min(place.X, right - width)) - place.X;
        ground.SceneObject.SetActive(MathF.Abs(shift) <= reach);
        box.AnchoredPosition = box.AnchoredPosition with { X = shift };
        tail.AnchoredPosition = tail.AnchoredPosition with { X = -shift };

        float highest = half.Y - FreeSight.HeaderOver(place.X + shift - width) - box.Size.Y - foot;
        place.Y = MathF.Min(place.Y, highest);
        Transform.LocalPosition = new Vector3(place, 0);
        float free = FindFree(isAbove: true);
        if (place.Y + free > highest) free = FindFree(isAbove: false);
        lift += (free - lift) * MathF.Min(1, Haste * Time.DeltaTime);
        Transform.LocalPosition += new Vector3(0, lift, 0);
    }

    /// <returns>How much higher or lower nobody's words are hidden who spoke before.</returns>
    private float FindFree(bool isAbove)
    {
        Rect free = Place;
        foreach (Rect other in from earlier in SceneObject.Parent!.Children.TakeWhile(it => it != SceneObject)
                               let balloon = earlier.GetComponent<AreaTalkBalloon>()
                               where balloon?.IsPlay == true && balloon.ground.SceneObject.ActiveSelf
                               let words = balloon.Place
                               orderby isAbove ? words.Min.Y : -words.Min.Y
                               select words)
            if (free.Overlaps(other)) free = free with { Min = free.Min with { Y = isAbove ? other.Max.Y + BalloonGap : other.Min.Y - BalloonGap - free.Height } };
        return free.Min.Y - Place.Min.Y;
    }
}
