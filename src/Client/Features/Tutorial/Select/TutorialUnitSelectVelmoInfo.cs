/*
 * Fills and animates the poster of one unit, and later swaps it for another. Initialize hides the
 * parts and Setup picks the unit, its pictures and its colour; the StartScreen methods then each
 * bring in one group and rely on what Setup stored. Change does the whole swap by itself, with two
 * groups of members that take turns: one stands while the other waits outside. CurrentStatus
 * becomes Ready only when the members have arrived, after their pictures were loaded and their
 * motion has ended.
 */
using System.Globalization;

namespace Velmo;

/// <summary>All that the poster tells of a unit: its sign, its world, its name, its guests, its members.</summary>
public sealed class TutorialUnitSelectVelmoInfo : Component
{
    private const float EmblemScale = 0.6f, EmblemTime = 0.2f, LineTime = 0.25f, WorldTime = 0.1f, WorldDelay = 0.15f, BlinkTime = 0.05f, LetterTime = 0.015f, SlideTime = 0.25f;
    private const int Blinks = 2;

    /// <summary>
    /// Where the standing group rests. Change measures from here both where the next group starts
    /// and where the old one leaves to.
    /// </summary>
    private static readonly Vector2 membersPlace = new(288, -370);

    private static readonly Color[] plateColors =
        [Color.Parse("#4455DD"), Color.Parse("#63AC28"), Color.Parse("#EE1166"), Color.Parse("#E18700"), Color.Parse("#884499")];

    [Part] private readonly TutorialUnitSelectCharacters[] characterInfos = null!;
    [Part] private readonly TutorialUnitSelectVirtualSingers virtualSinger = null!;
    [Part] private readonly UnitLogoLoader unitLogo = null!;
    [Part] private readonly Line line = null!;
    [Part] private readonly UITextureLoader velmoImage = null!;
    [Part] private readonly CanvasGroup world = null!;
    [Part] private readonly UITextureLoader iconImage = null!;
    [Part] private readonly CustomText introductionText = null!;
    [Part] private readonly Box baseBg = null!;
    [Part] private readonly TitlePlate unitTitle = null!;
    /// <summary>
    /// Both ends of the line as first laid out, near end first; the animation moves only the
    /// second.
    /// </summary>
    private Vector2[] linePosition = [];
    private Color colour;
    private UnitType currentUnit;
    /// <summary>
    /// Index of the standing group in characterInfos, 0 or 1.
    /// </summary>
    private int current;

    public enum Status
    {
        None = 0,
        StartAnimatoin = 1,
        Ready = 2,
        ChangeAnimation = 3,
    }

    public enum ChangeDirection
    {
        Forward = 0,
        Back = 1,
    }

    public Status CurrentStatus { get; private set; }

    /// <summary>Everybody stands there, and the player may choose.</summary>
    public Action? OnFinishStartAnimation { get; set; }

    public void Initialize()
    {
        // Read on the first call only, because StartScreenVelmoInfo moves point 1 and a later
        // reading could catch it halfway.
        if (linePosition.Length == 0) linePosition = [line.GetPoint(0), line.GetPoint(1)];
        CurrentStatus = Status.None;
        current = 0;
        world.Alpha = 0;
        foreach (SceneObject it in (SceneObject[])[line.SceneObject, iconImage.SceneObject, unitLogo.SceneObject, baseBg.SceneObject, virtualSinger.SceneObject]) it.SetActive(false);
        foreach (TutorialUnitSelectCharacters members in characterInfos) members.SceneObject.SetActive(false);
    }

    public void Setup(UnitType unit)
    {
        currentUnit = unit;
        // NumberOf gives 0 for whoever is none of the five. Raised to 1, that unit gets the first
        // icon, text and colour, and the index number - 1 stays within 0 to 4.
        int number = Math.Max(TutorialUnits.NumberOf(unit), 1);
        iconImage.Load(AssetBundleNames.TUTORIAL_UNIT_SELECT_BUNDLE_NAME, string.Create(CultureInfo.InvariantCulture, $"icon_tutorial_{number}"));
        velmoImage.Load(AssetBundleNames.TUTORIAL_UNIT_SELECT_BUNDLE_NAME, string.Create(CultureInfo.InvariantCulture, $"text_tutorial_velmo{number}"));
        colour = plateColors[number - 1];
        baseBg.Fill = colour.WithAlpha(0.7f);
    }

    /// <summary>A string runs from the sign to the unit's other world.</summary>
    public void StartScreenVelmoInfo()
    {
        CurrentStatus = Status.StartAnimatoin;
        line.SceneObject.SetActive(true);
        iconImage.SceneObject.SetActive(true);
        iconImage.Transform.LocalScale = Vector3.Zero;
        iconImage.Transform.ScaleTo(EmblemScale, EmblemTime);
        // The far end starts on the near one, so the line has no length at first and grows to its
        // old end.
        line.SetPoint(1, linePosition[0]);
        Motion.To(() => line.GetPoint(1), point => line.SetPoint(1, point), linePosition[1], LineTime).On(line);
        // Delay and fade add up to 0.25 seconds, so the world is fully there when the line reaches
        // it.
        world.FadeTo(1, WorldTime).After(WorldDelay);
    }

    public void StartScreenUnitInfo()
    {
        unitLogo.SceneObject.SetActive(true);
        unitLogo.Load(currentUnit, UnitLogoLoader.Size.L, UnitLogoLoader.Shape.Outline);
        UIUtility.BlinkImage(unitLogo.GetComponent<Graphic>()!, BlinkTime, Blinks, 0);
        baseBg.SceneObject.SetActive(true);
        unitTitle.Open();
        Introduce(LineTime);
    }

    public void StartScreenVirtualSinger()
    {
        virtualSinger.Setup(currentUnit);
        virtualSinger.PlayStartAnimation();
    }

    public void StartScreenCharacter()
    {
        TutorialUnitSelectCharacters members = characterInfos[current];
        members.SceneObject.SetActive(true);
        PlaceOf(members).AnchoredPosition = membersPlace;
        // The animation waits for the pictures, and Ready waits for the animation. The status is
        // set before the callback runs, so a listener already finds it Ready.
        members.Setup(currentUnit, colour, () => members.PlayStartAnimation(() =>
        {
            CurrentStatus = Status.Ready;
            OnFinishStartAnimation?.Invoke();
        }));
    }

    /// <summary>The members of the next unit push those of the last one out.</summary>
    public void Change(UnitType unit, ChangeDirection direction)
    {
        CurrentStatus = Status.ChangeAnimation;
        Setup(unit);
        unitLogo.Load(unit, UnitLogoLoader.Size.L, UnitLogoLoader.Shape.Outline);
        Introduce(0);
        virtualSinger.Setup(unit);

        // The old group is read before current flips in the same statement: with current 0, old is
        // group 0 and next is group 1.
        TutorialUnitSelectCharacters old = characterInfos[current], next = characterInfos[current = 1 - current];
        // One content width to the side. Forward puts the next group at a greater X and sends the
        // old one to a smaller; Back reverses both.
        Vector2 way = new(ScreenManager.Instance.ContentSize.X * (direction == ChangeDirection.Forward ? 1 : -1), 0);
        next.SceneObject.SetActive(true);
        PlaceOf(next).AnchoredPosition = membersPlace + way;
        // Logo and sentence change at once, but the old members stand still until the pictures of
        // the next are there, so that no empty group slides in.
        next.Setup(unit, colour, () =>
        {
            next.PlayChangeAnimation();
            PlaceOf(old).MoveAnchoredTo(membersPlace - way, SlideTime).With(Ease.OutCubic);
            PlaceOf(next).MoveAnchoredTo(membersPlace, SlideTime).With(Ease.OutCubic).OnFinish(() =>
            {
                old.SceneObject.SetActive(false);
                CurrentStatus = Status.Ready;
            });
        });
    }

    public void StartExit() => line.SceneObject.SetActive(false);

    private static RectTransform PlaceOf(TutorialUnitSelectCharacters members) => (RectTransform)members.Transform;

    private void Introduce(float delay)
    {
        // A unit without a profile or sentence gets an empty text, and the motion then runs to
        // length 0 in no time.
        string sentence = MasterDataManager.Instance.GetMasterUnitProfile($"{currentUnit}")?.profileSentence ?? "";
        (introductionText.Content, introductionText.VisibleLength) = (sentence, 0);
        // An earlier sentence may still be spelling itself out and would go on setting the visible
        // length of the new one.
        Motion.KillAll(introductionText);
        // Time grows with the text: 40 letters take 0.6 seconds. The cast cuts fractions off, so a
        // letter appears only when the length has fully reached it.
        Motion.To(static () => 0f, length => introductionText.VisibleLength = (int)length, sentence.Length, sentence.Length * LetterTime)
            .With(Ease.Linear).After(delay).On(introductionText);
    }
}
