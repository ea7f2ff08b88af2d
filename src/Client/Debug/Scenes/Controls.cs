/*
 * Wires a form of controls so that each reports what happened to it. OnCreated connects the
 * buttons and fills the list with numbered rows; OnFirstFrame then applies Opened and Written.
 * Clicks, switches, names and choices share one text, so a new event replaces the last, while the
 * slider's value has a text of its own.
 */
using System.Globalization;

namespace Velmo;

/// <summary>The controls of the engine, dressed for a look at them. Each tells at the upper right what happened to it.</summary>
[Scene("A form with every control")]
public sealed class Controls : Component
{
    private const int Rows = 40;

    [Part] private readonly Text lastEvent = null!;
    [Part] private readonly Text valueText = null!;
    [Part] private readonly Slider speed = null!;
    [Part] private readonly ScrollArea list = null!;
    [Part] private readonly DropDown choice = null!;
    [Part] private readonly InputField nameField = null!;

    /// <summary>Opens the options at once: for a picture of them.</summary>
    public bool Opened { get; set; }

    /// <summary>Writes this into the name field and leaves it open.</summary>
    public string Written { get; set; } = "";

    protected override void OnCreated()
    {
        // Called by hand, so the text shows the slider's starting value before anybody moves it.
        OnSpeed(speed.Value);
        // Runs before the rows are made, so it reaches just the form's own buttons. Rows get their
        // handler below, with their title instead of an object name.
        foreach (Button button in this.GetComponentsInChildren<Button>()) button.OnClick.Add(() => OnClicked(button.Name));

        Template row = Templates.Library.Get("ControlsRow");
        for (int i = 1; i <= Rows; i++)
        {
            string title = string.Create(CultureInfo.InvariantCulture, $"Song {i}");
            SceneObject made = row.Create(list.Content!.SceneObject);
            made.FindByPath("titleText")!.GetComponent<Text>()!.Content = title;
            // Multiplication and remainder come before the sum, so the levels go round in fours:
            // rows 1 to 4 get 12, 19, 26 and 5, and row 5 gets 12 again.
            made.FindByPath("levelText")!.GetComponent<Text>()!.Content = (5 + i * 7 % 28).ToString(CultureInfo.InvariantCulture);
            made.GetComponent<Button>()!.OnClick.Add(() => OnClicked(title));
        }
    }

    protected override void OnFirstFrame()
    {
        this.GetComponent<Canvas>()!.ForceUpdate();
        if (Opened) choice.Open();
        if (Written.Length == 0) return;
        nameField.Content = Written;
        nameField.BeginEdit();
    }

    private void OnClicked(string what) => lastEvent.Content = $"{what} was clicked";

    private void OnSwitched(bool isOn) => lastEvent.Content = isOn ? "Switched on" : "Switched off";

    private void OnSpeed(float value) => valueText.Content = value.ToString(CultureInfo.InvariantCulture);

    private void OnNamed(string name) => lastEvent.Content = $"The name is {name}";

    private void OnChosen(int option) => lastEvent.Content = $"{choice.Options[option]} was chosen";
}
