/*
 * Builds a template in three window sizes and gathers its faults as sentences that begin with file
 * and line. The static Run makes a checker for each size, lets it fill the texts, rebuild the
 * layouts and measure, and joins the results. The lists parts and notes share one index
 * throughout: part i must be the one that note i tells of, and note 0 belongs to the root.
 * FindTwins and FindForeignNames build nothing and compare the descriptions of all screens in the
 * library.
 */
namespace Velmo.Client.Tests;

/// <summary>Looks a template over as it stands in a window, and names what a player would see as a fault, with file, line and part.</summary>
internal sealed class TemplateCheck
{
    // In interface units: windows of 16:9, 20:9 and 4:3.
    private static readonly Vector2[] Screens = [new(1920, 1080), new(2400, 1080), new(1920, 1440)];

    private readonly HashSet<string> faults = [];
    private readonly List<SceneObject> parts = [];
    private readonly TemplateNote[] notes;
    private readonly RectTransform screen;

    private TemplateCheck(Template template, Vector2 size)
    {
        notes = [.. template.Notes];
        // The holder stays inactive. Searches upwards therefore have to include inactive parents,
        // and IsShown has to stop before it.
        var holder = new SceneObject("Screen", isRect: true, active: false);
        screen = (RectTransform)holder.Transform;
        screen.Size = size;
        template.Create(holder, Collect);
    }

    /// <summary>
    /// Faults that read the same in several windows are kept once; those with sizes in them can
    /// appear once for each size. A TemplateException ends the check of the template, and its
    /// message is added to the faults found so far.
    /// </summary>
    public static IReadOnlyCollection<string> Run(TemplateLibrary library, string name)
    {
        var all = new HashSet<string>();
        try
        {
            foreach (Vector2 size in Screens)
            {
                var check = new TemplateCheck(library.Get(name), size);
                check.Run();
                all.UnionWith(check.faults);
                check.screen.SceneObject.DestroyImmediate();
            }
        }
        catch (TemplateException error)
        {
            all.Add(error.Message);
        }

        return all;
    }

    /// <summary>Screens that are known under one type: only the first would ever open.</summary>
    public static IEnumerable<string> FindTwins(TemplateLibrary library) =>
        from screen in library.Describe<ScreenLayerData>()
        group screen by screen.ScreenType into same
        from twin in same.Skip(1)
        select $"{library.Get(twin.Name).Notes.First().Place}: \"{twin.Name}\" has the screen type {same.Key} of \"{same.First().Name}\"";

    /// <summary>Screens that write their name into the header, where the second name of the screen before would stay beside it.</summary>
    public static IEnumerable<string> FindForeignNames(TemplateLibrary library) =>
        from screen in library.Describe<ScreenLayerData>()
        where screen.ScreenName.Length > 0 && screen.ScreenSubName.Length == 0
        select $"{library.Get(screen.Name).Notes.First().Place}: \"{screen.Name}\" has a screenName, but no screenSubName";

    /// <summary>
    /// The order matters: texts are written first because layouts depend on their size, and layouts
    /// are rebuilt before anything is measured. Controls are compared in pairs at the end, when all
    /// of them are known.
    /// </summary>
    private void Run()
    {
        for (int i = 0; i < parts.Count; i++)
            if (parts[i].GetComponent<Text>() is { } text) Write(i, text);
        foreach (SceneObject part in parts) part.GetComponent<LayoutController>()?.Rebuild();

        List<int> controls = [];
        for (int i = 0; i < parts.Count; i++)
        {
            Text? text = parts[i].GetComponent<Text>();
            if (text is not null) Measure(i, text);
            // Texts are measured even in hidden parts, since code may show them later. Standing
            // outside and being pressed matter just for what is shown.
            if (!IsShown(parts[i])) continue;

            bool isControl = parts[i].GetComponent<Button>() is not null || parts[i].GetComponent<Toggle>() is not null;
            if ((isControl || text is not null) && !IsInside(parts[i]) && !IsCut(parts[i])) Add(i, "stands outside of the canvas");
            if (isControl) controls.Add(i);
        }

        // With one < other a pair is looked at once and no control is compared with itself. The
        // fault goes to the later of the two.
        foreach (int one in controls)
            foreach (int other in controls)
                if (one < other && Meet(one, other)) Add(other, $"can be pressed at the same point as \"{parts[one].Name}\"");
    }

    /// <summary>
    /// Gives a text what it will hold in the game: the wording of its key, else the sample, else
    /// what it already has. An unknown key is a fault.
    /// </summary>
    private void Write(int part, Text text)
    {
        if (text is CustomText { UseWordingKey: true, WordingKey: { Length: > 0 } key } keyed)
        {
            if (!WordingManager.GetKeyAll().Contains(key)) Add(part, $"there is no text \"{key}\"");
            keyed.UpdateWordingText();
        }
        else if (notes[part].Sample is { } sample)
        {
            text.Content = sample;
        }
        else if (text.Content.Length == 0 && parts[part].Name != text.GetType().Name && notes[part].Place.File == notes[0].Place.File)
        {
            // Reached by empty texts that have a name of their own, which tells that code will
            // write them. One that bears the name of its type is let off, and so is one from a
            // nested template's file, as it is reported when that template is checked.
            Add(part, "has neither a text nor a sample of what code writes");
        }
    }

    private void Measure(int part, Text text)
    {
        // Letters are lower than their line: half a letter of it may stick out unseen.
        Vector2 room = text.RectTransform.Size;
        // Width counts only for text that does not wrap, with one unit to spare. Text of size 40
        // may be 20 higher than its room.
        bool fits = (text.IsWrapped || text.PreferredWidth <= room.X + 1) && text.PreferredHeight <= room.Y + text.FontSize / 2;
        if (fits || IsCut(parts[part])) return;
        Add(part, $"\"{text.Content}\" needs {text.PreferredWidth:0} × {text.PreferredHeight:0}, but has {room.X:0} × {room.Y:0}");
    }

    private bool IsInside(SceneObject part)
    {
        Rect bounds = Bounds(part), all = screen.Rect;
        // One unit of room on each side keeps rounding from becoming a fault.
        return bounds.Min.X >= all.Min.X - 1 && bounds.Min.Y >= all.Min.Y - 1 && bounds.Max.X <= all.Max.X + 1 && bounds.Max.Y <= all.Max.Y + 1;
    }

    private bool Meet(int one, int other)
    {
        Rect shared = Pressed(parts[one]).Intersect(Pressed(parts[other]));
        // Controls that touch, or share a strip of at most one unit, do not count. It is enough
        // that one of the two is marked as overlapping.
        return shared is { Width: > 1, Height: > 1 } && !notes[one].Overlaps && !notes[other].Overlaps;
    }

    /// <summary>What scrolls may reach beyond its window.</summary>
    private static bool IsCut(SceneObject part) => part.GetComponentInParent<RectMask>(includeInactive: true) is not null;

    /// <summary>What scrolls can only be pressed in its window.</summary>
    private Rect Pressed(SceneObject part) =>
        part.GetComponentInParent<RectMask>(includeInactive: true) is { } window ? Bounds(part).Intersect(Bounds(window.SceneObject)) : Bounds(part);

    /// <summary>
    /// Gives the bounds in the coordinates of the screen, so parts with different parents can be
    /// compared.
    /// </summary>
    private Rect Bounds(SceneObject part)
    {
        var rect = (RectTransform)part.Transform;
        Vector3 one = screen.InverseTransformPoint(rect.TransformPoint(new Vector3(rect.Rect.Min, 0)));
        Vector3 other = screen.InverseTransformPoint(rect.TransformPoint(new Vector3(rect.Rect.Max, 0)));
        // A mirrored or half turned part swaps its corners, so the smaller and larger values are
        // sorted out again.
        Vector3 min = Vector3.Min(one, other), max = Vector3.Max(one, other);
        return Rect.FromCorners(new Vector2(min.X, min.Y), new Vector2(max.X, max.Y));
    }

    private bool IsShown(SceneObject part)
    {
        // Looks at the part's own switch and those of its parents below the screen. The part must
        // lie under the screen, or the way up would end in null.
        for (SceneObject? at = part; at != screen.SceneObject; at = at!.Parent)
            if (!at!.ActiveSelf) return false;
        return true;
    }

    /// <summary>Leads to the line of the template itself, also for what lies inside of a nested one.</summary>
    private void Add(int part, string fault)
    {
        // Climbs until a part comes from the same file as the root. The root itself fulfils this,
        // so the way ends there at the latest.
        int at = part;
        while (notes[at].Place.File != notes[0].Place.File) at = parts.IndexOf(parts[at].Parent!);
        faults.Add($"{notes[at].Place}: \"{parts[part].Name}\" {fault}");
    }

    /// <summary>
    /// Goes depth first with a parent before its children, the order in which the notes must stand,
    /// too.
    /// </summary>
    private void Collect(SceneObject part)
    {
        parts.Add(part);
        foreach (SceneObject child in part.Children) Collect(child);
    }
}
