/*
 * Draws the members of a unit as two pictures, a body and a coloured shadow, with a name for each
 * member. Setup starts both loads, hands out the names and reports through onReady; only then
 * should one of the two animations be played. The start animation hides body and names, lets the
 * shadow in by stripes and brings the rest later, while the change animation brings only the
 * names.
 */
namespace Velmo;

/// <summary>The members of a unit, side by side, with their names.</summary>
public sealed class TutorialUnitSelectCharacters : Component
{
    private const float BlinkTime = 0.05f, StripeDelay = 0.25f, StripeTime = 0.5f, BodyDelay = 0.6f, MoveDelay = 0.75f, MoveTime = 0.2f, NamesDelay = 0.1f;
    private const int Blinks = 2;

    private static readonly Vector2 besides = new(-12, 10);

    /// <summary>Of the names, by character.</summary>
    private static readonly Dictionary<int, Vector2> namePositions = new()
    {
        [1] = new(-83, 121), [2] = new(306, 121), [3] = new(-327, 121), [4] = new(550, 121),
        [5] = new(306, 121), [6] = new(-83, 121), [7] = new(-327, 121), [8] = new(550, 121),
        [9] = new(302, 131), [10] = new(-12, 139), [11] = new(-327, 121), [12] = new(550, 121),
        [13] = new(305, 121), [14] = new(-82, 121), [15] = new(550, 121), [16] = new(-327, 121),
        [17] = new(8, 121), [18] = new(285, 132), [19] = new(550, 121), [20] = new(-327, 121),
    };

    [Part] private readonly UITextureLoader bodyImage = null!;
    [Part] private readonly UITextureLoader shadowImage = null!;
    [Part] private readonly TutorialUnitSelectCharacterName[] names = null!;

    private StripeMask Stripes => field ??= shadowImage.GetComponent<StripeMask>()!;

    /// <param name="colour">Of their shadow, as if the poster had been printed in two goes.</param>
    /// <param name="onReady">Their picture is there.</param>
    public void Setup(UnitType unit, Color colour, Action onReady)
    {
        // Counts the calls still awaited. Whichever picture comes first takes it to 1 and the
        // other to 0, which calls onReady; a count below 0 calls nobody.
        int missing = 2;
        Stripes.Image.Color = colour;
        bodyImage.Load(AssetBundleNames.UNIT_SETIMAGE_BUNDLE_NAME, $"{unit}", CountDown, CountDown);
        shadowImage.Load(AssetBundleNames.UNIT_SETIMAGE_BUNDLE_NAME, $"{unit}_shadow", CountDown, CountDown);
        int shown = 0;
        foreach (MasterGameCharacter person in MasterDataManager.Instance.GetMasterGameCharacterList() ?? [])
        {
            // Names are filled in the order of the master list. A person of another unit, one
            // without an entry in namePositions, or one for whom no name is left is passed over
            // and uses up none.
            if (shown < names.Length && person.unit == $"{unit}" && namePositions.TryGetValue(person.id, out Vector2 position)) names[shown++].Setup(person.id, position);
        }

        void CountDown(AssetManager.BundleElement element)
        {
            if (--missing == 0) onReady();
        }
    }

    /// <summary>First their outline comes in stripes, then they step before it.</summary>
    public void PlayStartAnimation(Action onFinished)
    {
        bodyImage.SceneObject.SetActive(false);
        foreach (TutorialUnitSelectCharacterName name in names) name.SceneObject.SetActive(false);
        Stripes.Weight = 0;
        UIUtility.BlinkImage(Stripes.Image, BlinkTime, Blinks, 0);
        // The stripes run from 0.25 to 0.75 seconds, so they end just as the shadow starts to move
        // at MoveDelay. Whoever changes one of these times has to look at the other.
        Motion.To(() => Stripes.Weight, value => Stripes.Weight = value, 1, StripeTime).After(StripeDelay).On(this);
        var shadow = (RectTransform)shadowImage.Transform;
        // Read before the shift, since this resting place is also where the move has to end.
        Vector2 place = shadow.AnchoredPosition;
        shadow.AnchoredPosition = place + besides;
        shadow.MoveAnchoredTo(place, MoveTime).After(MoveDelay).OnFinish(onFinished);
        Motion.Call(BodyDelay, () =>
        {
            bodyImage.SceneObject.SetActive(true);
            ShowNames();
        }).On(this);
    }

    public void PlayChangeAnimation() => Motion.Call(NamesDelay, ShowNames).On(this);

    private void ShowNames()
    {
        foreach (TutorialUnitSelectCharacterName name in names) name.PlayAnimation();
    }
}
