using System.Globalization;

namespace Velmo;

/// <summary>A day of a calendar: a note on the strings that holds its gift.</summary>
public sealed class LoginBonusCell : Component
{
    /// <summary>The words of all days stand on one line, this far below the lowest string.</summary>
    private const float WordsBelow = 100;

    [Part] private readonly RectTransform note = null!;
    [Part] private readonly RectTransform thumbnailRoot = null!;
    [Part] private readonly RectTransform numParent = null!;
    [Part] private readonly CustomText numText = null!;
    [Part] private readonly SceneObject getObj = null!;
    [Part] private readonly SceneObject nextObj = null!;
    [Part] private readonly LoginBonusStrike getAnimation = null!;
    private UIPartsThumbnail? cachedThumbnail;

    public int ResourceBoxId { get; private set; }

    /// <summary>Of the gift.</summary>
    public new string Name { get; private set; } = "";

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>Where the gift is.</summary>
    public RectTransform Note => note;

    public void Setup(int resourceboxId, UIPartsThumbnail.Size size)
    {
        Initialize();
        ResourceBoxId = resourceboxId;
        if (MasterDataManager.Instance.GetMasterResourceBox(MasterResourceBox.PURPOSE_LOGIN_BONUS, resourceboxId) is not { details: [var first, ..] } box) return;
        if (box.resourceBoxType == MasterResourceBox.VIEW_TYPE_EXPAND)
        {
            cachedThumbnail = UserResourceFactory.CreateThumbnail(first, thumbnailRoot, size);
            Name = UserResourceFactory.GetResourceName(new UserResource(first));
        }
        else
        {
            cachedThumbnail = UserResourceFactory.CreateThumbnail(box, thumbnailRoot, size);
            Name = box.name ?? "";
        }
    }

    public void Initialize()
    {
        cachedThumbnail.OrNone()?.SceneObject.Destroy();
        cachedThumbnail = null;
        Name = "";
        thumbnailRoot.SceneObject.SetActive(true);
        numParent.SceneObject.SetActive(false);
        nextObj.SetActive(false);
        getObj.SetActive(false);
        getAnimation.SceneObject.SetActive(false);
    }

    public void SetNum(int num)
    {
        numParent.SceneObject.SetActive(true);
        numText.Content = num.ToString(CultureInfo.InvariantCulture);
    }

    /// <param name="tellsHour">Where there is room for it.</param>
    public void SetNext(bool tellsHour = false)
    {
        nextObj.SetActive(true);
        long next = MasterDataManager.Instance.NextGameDay;
        if (tellsHour) numText.SetWordingText("MSG_LOGINBONUS_NEXT", $"{Dates.NearDay(next)}, {Dates.Time(next)}");
        else numText.SetWordingText("WORD_NEXT");
    }

    public void SetReceive()
    {
        getObj.SetActive(true);
        thumbnailRoot.SceneObject.SetActive(false);
    }

    /// <param name="onStruck">Called when the string begins to swing.</param>
    public void SetReceiveAnimation(int day, Action onStruck)
    {
        getAnimation.SceneObject.SetActive(true);
        getAnimation.Play(note, thumbnailRoot, day, onStruck);
    }

    public void SkipReceiveAnimation()
    {
        getAnimation.SceneObject.SetActive(false);
        SetReceive();
    }

    /// <summary>Sounds again in its turn, on the way to today.</summary>
    public void Ring(int day)
    {
        float delay = day % CalendarTune.Length * LoginBonusStrike.NoteTime;
        note.PunchScale(new Vector3(0.2f, 0.2f, 0), 0.3f, 2).After(delay);
        DelayCall.Reserve(delay, () => SoundManager.Instance.PlaySEOneShot(CalendarTune.CueOf(day)));
    }

    /// <summary>Finds its place on the strings, which run through the middle of its line.</summary>
    internal void Hang(Vector2 place, float height, float staffHeight)
    {
        RectTransform.AnchoredPosition = place;
        note.AnchoredPosition = new Vector2(0, height * staffHeight / 2);
        numParent.AnchoredPosition = new Vector2(0, -staffHeight / 2 - WordsBelow);
    }
}
