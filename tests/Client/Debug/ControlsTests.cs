/*
 * Clicks and types in the Controls scene and reads what its "lastEvent" text says afterwards. The
 * constructor registers the scenes of the Controls assembly, loads the form and lets it settle for
 * three steps. Each row of the theory is a small script that Click and Write carry out through the
 * simulated devices.
 */
using System.Numerics;
using Velmo.Engine.Tests;

namespace Velmo.Client.Tests;

/// <summary>Uses the form of the scene as a hand would.</summary>
public sealed class ControlsTests : GameTest
{
    private readonly SceneObject form;

    public ControlsTests()
    {
        new SceneCatalog(typeof(Controls).Assembly).AddTo(Game.Scenes, new Dictionary<string, string>());
        Game.Scenes.Load("Controls");
        Step(3);
        form = Game.Scenes.Find("Controls")!;
    }

    /// <summary>
    /// Steps are parted by ", ". One that starts with "=" is typed, and others name the object to
    /// click. The name field keeps ten characters, so "Pebbles and Sand" ends as "Pebbles an".
    /// </summary>
    [Theory]
    [InlineData("Choose", "Choose was clicked")]
    [InlineData("sound", "Switched off")]
    [InlineData("choice, ControlsOption", "Easy was chosen")]
    [InlineData("nameField, =Pebbles and Sand", "The name is Pebbles an")]
    [InlineData("ControlsRow", "Song 1 was clicked")]
    public void Each_control_tells_what_happened(string steps, string told)
    {
        foreach (string step in steps.Split(", "))
        {
            if (step[0] == '=') Write(step[1..]);
            else Click(step);
        }

        Assert.Equal(told, form.FindDeep("lastEvent")!.GetComponent<Text>()!.Content);
    }

    private void Write(string text)
    {
        Game.Devices.Type(text);
        // Enter ends the input, and the form then reports the name.
        Game.Devices.KeyDown(Key.Enter);
        Step();
    }

    private void Click(string name)
    {
        // The centre of the rectangle goes from local to world to screen coordinates through the
        // canvas camera, so the click follows the layout.
        var rect = (RectTransform)form.FindDeep(name)!.Transform;
        Vector3 place = form.GetComponent<Canvas>()!.Camera!.WorldToScreen(rect.TransformPoint(new Vector3(rect.Rect.Center, 0)));
        Game.Devices.Press(place.AsVector2());
        Game.Devices.Release();
        Step(3);
    }
}
