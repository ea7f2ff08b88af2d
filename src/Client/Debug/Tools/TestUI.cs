/*
 * Measures how many frames a second remain while groups of 100, 1,000, 5,000 and 10,000 things are
 * shown, 16,100 with all four. Toggle makes a group when it is first wanted, and from then on
 * shows or hides it. OnUpdate counts frames, turns one object and writes the count once a second.
 */
using System.Globalization;

namespace Velmo;

/// <summary>How many frames a second remain beside a hundred, a thousand, five and ten thousand things.</summary>
[Scene("Frames a second beside up to 16,100 things")]
public sealed class TestUI : Component
{
    private static readonly int[] Sizes = [100, 1000, 5000, 10_000];

    /// <summary>
    /// Has one place for each entry of Sizes, by the same index; null until Toggle fills it.
    /// </summary>
    private readonly SceneObject?[] groups = new SceneObject?[Sizes.Length];

    [Part] private readonly Text fpsText = null!;
    [Part] private readonly SceneObject rotating = null!;
    [Part] private readonly SceneObject ground = null!;
    private int frameCount;
    private double nextTime;

    /// <param name="group">Made when it is first wanted.</param>
    public void Toggle(int group)
    {
        if (groups[group] is { } made) made.SetActive(!made.ActiveSelf);
        else groups[group] = Fill(Sizes[group]);
    }

    protected override void OnFirstFrame()
    {
        nextTime = Time.RealtimeSinceStartup + 1;
        // About 60 is thus the best figure to expect, however few things are shown.
        Screen.TargetFrameRate = 60;
    }

    protected override void OnUpdate()
    {
        frameCount++;
        rotating.Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(1));
        if (Time.RealtimeSinceStartup < nextTime) return;
        fpsText.Content = string.Create(CultureInfo.InvariantCulture, $"FPS : {frameCount}");
        frameCount = 0;
        // Counts on from the planned time and not from now, so small delays do not add up: due at
        // 10 and reached at 10.02, the next is still 11.
        nextTime++;
    }

    private SceneObject Fill(int count)
    {
        var group = new SceneObject($"{count} things", ground, isRect: true);
        Template thing = Templates.Library.Get("TestThing");
        var random = new RandomNumbers(count);
        // Half the ground's size, as places are spread to both sides of its middle: a width of 800
        // gives −400 to 400.
        Vector2 room = ((RectTransform)ground.Transform).Rect.Size / 2;
        for (int i = 0; i < count; i++)
            thing.Create(group).Transform.LocalPosition = new Vector3(random.Range(-room.X, room.X), random.Range(-room.Y, room.Y), 0);
        return group;
    }
}
