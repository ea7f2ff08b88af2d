namespace Velmo.Engine;

/// <summary>Chooses one of several options from a list that opens over everything else.</summary>
public class DropDown : Control
{
    private const int FrontmostOrder = 30_000;

    /// <summary>From the control to its list, and from the list to the edge of the screen.</summary>
    private const float Gap = 16, ScreenEdge = 40;

    private string[] options = [];
    private Text? caption;
    private int value;
    private SceneObject? cover;
    private Vector2 coveredSize;

    /// <summary>Told when another option is chosen, by hand or by code.</summary>
    public Listeners<int> OnValueChanged { get; } = new();

    /// <summary>Told when somebody takes the option that is chosen already, perhaps because it has changed.</summary>
    public Listeners OnChosenAgain { get; } = new();

    /// <summary>New options in place of old ones begin with the first chosen, without telling.</summary>
    public string[] Options
    {
        get => options;
        set
        {
            if (options.Length > 0) this.value = 0;
            options = value;
            this.value = Settle(this.value);
            ShowCaption();
        }
    }

    /// <summary>The number of the chosen option.</summary>
    public int Value
    {
        get => value;
        set
        {
            int settled = Settle(value);
            if (settled == this.value) return;
            this.value = settled;
            ShowCaption();
            OnValueChanged.Invoke(settled);
        }
    }

    /// <summary>Says which option is chosen.</summary>
    public Text? Caption
    {
        get => caption;
        set
        {
            caption = value;
            ShowCaption();
        }
    }

    /// <summary>A panel with a <see cref="ScrollArea"/> for the options.</summary>
    public Template? List { get; set; }

    /// <summary>A <see cref="DropDownItem"/>.</summary>
    public Template? Item { get; set; }

    public bool IsOpen => cover.IsAlive();

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (IsUsable) Open();
    }

    public void Open()
    {
        if (IsOpen || List is null || Item is null || FindScreen() is not { } screen) return;
        cover = new SceneObject($"{Name} options", screen, isRect: true);
        ((RectTransform)cover.Transform).Stretch();
        coveredSize = ((RectTransform)cover.Transform).Size;
        cover.AddComponent<Canvas>().SortingOrder = FrontmostOrder;
        cover.AddComponent<TouchArea>();
        cover.AddComponent<Button>().OnClick.Add(Close);

        SceneObject list = List.Create(cover);
        if (list.GetComponentInChildren<ScrollArea>() is { Content: not null } area) Fill((RectTransform)list.Transform, area);
        else Log.Error($"The list of {Name} has no scroll area with a content");
    }

    public void Close()
    {
        cover.OrNone()?.Destroy();
        cover = null;
    }

    protected override void OnUpdate()
    {
        // In a window of another size the list no longer lies at the control.
        if (cover.IsAlive() && ((RectTransform)cover.Transform).Size != coveredSize) Close();
    }

    protected override void OnDisabled() => Close();

    private int Settle(int wanted) => Math.Max(options.Length == 0 ? wanted : Math.Min(wanted, options.Length - 1), 0);

    private void ShowCaption()
    {
        if (caption.IsAlive()) caption.Content = value < options.Length ? options[value] : "";
    }

    /// <summary>The outermost canvas, which fills the screen.</summary>
    private SceneObject? FindScreen()
    {
        SceneObject? found = null;
        for (SceneObject? at = SceneObject; at is not null; at = at.Parent)
            if (at.GetComponent<Canvas>() is not null) found = at;
        return found;
    }

    private void Fill(RectTransform list, ScrollArea area)
    {
        float height = 0;
        for (int i = 0; i < options.Length; i++)
        {
            int option = i;
            DropDownItem item = Item!.Create(area.Content!.SceneObject).GetComponent<DropDownItem>()!;
            if (item.Label is not null) item.Label.Content = options[i];
            item.Mark?.SetActive(i == value);
            item.OnClick.Add(() => Choose(option));
            height = item.RectTransform.Size.Y;
            HangFromTop(item.RectTransform, i * height, height);
        }

        HangFromTop(area.Content!, 0, options.Length * height);
        Place(list, list.Size.Y - area.Viewport.Size.Y, height);
        float room = area.Viewport.Size.Y, end = Math.Max(0, options.Length * height - room);
        area.Position = new ScrollPosition(0, Math.Clamp(value * height - (room - height) / 2, 0, end));
    }

    private static void HangFromTop(RectTransform part, float depth, float height)
    {
        (part.AnchorMin, part.AnchorMax, part.Pivot) = (Vector2.UnitY, Vector2.One, new Vector2(0.5f, 1));
        (part.SizeOffset, part.AnchoredPosition) = (new Vector2(0, height), new Vector2(0, -depth));
    }

    /// <summary>Below the control, or above it if there is more room. A list that is too long shows half an option at its end.</summary>
    private void Place(RectTransform list, float frame, float itemHeight)
    {
        var screen = (RectTransform)list.Parent!;
        Rect rect = RectTransform.Rect;
        Vector3 min = screen.InverseTransformPoint(Transform.TransformPoint(new Vector3(rect.Min, 0)));
        Vector3 max = screen.InverseTransformPoint(Transform.TransformPoint(new Vector3(rect.Max, 0)));
        float below = min.Y - screen.Rect.Min.Y, above = screen.Rect.Max.Y - max.Y, wanted = options.Length * itemHeight;
        bool isBelow = below - Gap - ScreenEdge >= wanted + frame || below >= above;
        float room = (isBelow ? below : above) - Gap - ScreenEdge - frame;
        if (wanted > room) wanted = (MathF.Floor(room / itemHeight - 0.5f) + 0.5f) * itemHeight;

        list.AnchorMin = list.AnchorMax = new Vector2(0.5f);
        list.Pivot = new Vector2(0.5f, isBelow ? 1 : 0);
        list.Size = new Vector2(max.X - min.X, wanted + frame);
        list.LocalPosition = new Vector3((min.X + max.X) / 2, isBelow ? min.Y - Gap : max.Y + Gap, 0);
    }

    private void Choose(int option)
    {
        Close();
        if (option == value) OnChosenAgain.Invoke();
        else Value = option;
    }
}
