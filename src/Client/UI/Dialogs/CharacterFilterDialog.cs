/*
 * Holds check boxes on three levels, and marks flow downwards: the box for all sets the units, and
 * a unit sets its characters. Setup must come first, since it collects the boxes, sets their marks
 * and only then connects the handlers. Afterwards the caller reads the choice through the
 * GetChecked methods. Unit boxes and UnitTabs.Order are matched by index throughout, so both must
 * keep the same order.
 */
namespace Velmo;

/// <summary>Chooses people: one by one, whole units, or all of them.</summary>
public sealed class CharacterFilterDialog : Common2ButtonDialog
{
    private const float NarrowWindow = 1120, NarrowLine = 990, NarrowLineX = 4, NarrowRootX = -183.2f;

    [Part] private readonly RectTransform[] buttonsRoots = null!;
    [Part] private readonly UIPartsCheckBox allCheckBox = null!;
    [Part] private readonly UIPartsCheckBox unit1CheckBox = null!;
    [Part] private readonly UIPartsCheckBox unit2CheckBox = null!;
    [Part] private readonly UIPartsCheckBox unit3CheckBox = null!;
    [Part] private readonly UIPartsCheckBox unit4CheckBox = null!;
    [Part] private readonly UIPartsCheckBox unit5CheckBox = null!;
    [Part] private readonly UIPartsCheckBox unit6CheckBox = null!;
    [Part] private readonly RectTransform[] lines = null!;
    [Part] private readonly SceneObject[] logos = null!;
    /// <summary>
    /// Keyed by character id; filled in Setup from the boxes found under buttonsRoots.
    /// </summary>
    private readonly Dictionary<int, UIPartsCharacterIconAndCheckBox> characterCheckBoxDict = [];
    private UIPartsCheckBox[] unitCheckBoxes = [];

    public void Setup(int[] enableCharacterIds, bool enalbeAll, UnitType[] enableUnits)
    {
        // In the order of the tabs. Nobody listens yet.
        unitCheckBoxes = [unit1CheckBox, unit2CheckBox, unit3CheckBox, unit4CheckBox, unit5CheckBox, unit6CheckBox];
        // Handlers from an earlier Setup would otherwise answer the marks set below and overwrite
        // single characters.
        foreach (UIPartsCheckBox box in unitCheckBoxes.Append(allCheckBox)) box.OnCheckValueChanged = null;
        allCheckBox.Check = enalbeAll;
        for (int i = 0; i < unitCheckBoxes.Length; i++) unitCheckBoxes[i].Check = enableUnits.Contains(UnitTabs.Order[i]);

        characterCheckBoxDict.Clear();
        foreach (UIPartsCharacterIconAndCheckBox character in buttonsRoots.SelectMany(static root => root.SceneObject.GetComponentsInChildren<UIPartsCharacterIconAndCheckBox>()))
        {
            characterCheckBoxDict[character.CharacterId] = character;
            // An empty list does not mean nobody: it leaves each character's mark as it stands.
            if (enableCharacterIds.Length > 0) character.Check = enableCharacterIds.Contains(character.CharacterId);
        }

        allCheckBox.OnCheckValueChanged = CheckAll;
        for (int i = 0; i < unitCheckBoxes.Length; i++)
        {
            // Declared inside the loop so that each handler keeps its own unit; capturing i would
            // give them all its final value.
            UnitType unit = UnitTabs.Order[i];
            unitCheckBoxes[i].OnCheckValueChanged = isOn => CheckUnit(unit, isOn);
        }
    }

    /// <summary>Leaves the people alone, in a narrower window.</summary>
    public void HideUnit()
    {
        // Works on the array that Setup fills, so before Setup no unit box would be hidden.
        foreach (UIPartsCheckBox box in unitCheckBoxes) box.SceneObject.SetActive(false);
        foreach (SceneObject logo in logos) logo.SetActive(false);
        var window = (RectTransform)windowObject.Transform;
        window.Size = window.Size with { X = NarrowWindow };
        foreach (RectTransform line in lines)
        {
            line.Size = line.Size with { X = NarrowLine };
            line.AnchoredPosition = line.AnchoredPosition with { X = NarrowLineX };
        }

        foreach (RectTransform root in buttonsRoots) root.AnchoredPosition = root.AnchoredPosition with { X = NarrowRootX };
    }

    public void SetDialogTitle(string title)
    {
        if (header is not null) header.TitleText = title;
    }

    public int[] GetCheckedIds() => [.. characterCheckBoxDict.Where(static it => it.Value.Check).Select(static it => it.Key)];

    public bool GetCheckedAll() => allCheckBox.Check;

    /// <summary>
    /// The index of a unit in the order picks its box, so the result comes in tab order.
    /// </summary>
    public UnitType[] GetCheckedUnits() => [.. UnitTabs.Order.Where((_, i) => unitCheckBoxes[i].Check)];

    /// <summary>Also those whose unit was chosen already.</summary>
    private void CheckAll(bool isOn)
    {
        for (int i = 0; i < unitCheckBoxes.Length; i++)
        {
            // Setting the box alone would not be enough: if a unit is marked and one of its
            // characters was unmarked by hand, choosing all must still mark that character.
            // CheckUnit therefore runs for every unit, whatever its box showed before.
            unitCheckBoxes[i].Check = isOn;
            CheckUnit(UnitTabs.Order[i], isOn);
        }
    }

    /// <summary>
    /// A character without master data compares as null, belongs to no unit and keeps its mark.
    /// </summary>
    private void CheckUnit(UnitType unit, bool isOn)
    {
        foreach ((int id, UIPartsCharacterIconAndCheckBox character) in characterCheckBoxDict)
            if (MasterDataManager.Instance.GetMasterGameCharacter(id)?.UnitType == unit) character.Check = isOn;
    }
}
