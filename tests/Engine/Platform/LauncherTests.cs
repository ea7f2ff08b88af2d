/*
 * Runs the launcher as a command line would, inside the test process, and checks its exit code,
 * the saved picture and the error text. EchoScene is the scene it starts: it writes down what it
 * was given, and the tests read that list afterwards.
 */
using SkiaSharp;

namespace Velmo.Engine.Tests.Platform;

[Scene("Says what it was told")]
public sealed class EchoScene : Component
{
    /// <summary>
    /// Static, because the launcher creates the component itself and the test never holds it. The
    /// test clears the list before it starts.
    /// </summary>
    public static List<string> Said { get; } = [];

    public Vector2 Speed { get; set; }

    protected override void OnCreated()
    {
        // Speed already has the value from --set when this runs.
        Said.Add($"{Speed} on {Screen.Width} x {Screen.Height}");
        SceneObject.AddComponent<Camera>().BackgroundColor = new Color(1, 0, 0);
    }

    protected override void OnUpdate() => Said.Add($"{Time.Frame} {Time.DeltaTime * 60:0.000}");
}

public class LauncherTests
{
    [Fact]
    public void A_scene_is_driven_from_the_command_line()
    {
        EchoScene.Said.Clear();
        string picture = Path.GetTempFileName();
        string[] arguments = ["--picture", picture, "--scene", "echoscene", "--offscreen", "--size", "2400x1080", "--frames", "3", "--set", "speed=3 4"];
        Assert.Equal(0, Launcher.Run(LaunchOptions.Parse(arguments), typeof(EchoScene).Assembly, "none"));
        // Three frames give two updates, in frames 2 and 3, each exactly a sixtieth of a second
        // long. Scene and property are found although the arguments write them in lower case.
        Assert.Equal(["<3, 4> on 2400 x 1080", "2 1.000", "3 1.000"], EchoScene.Said);
        using SKBitmap saved = SKBitmap.Decode(picture);
        File.Delete(picture);
        Assert.Equal((2400, 1080), (saved.Width, saved.Height));
        // Two opposite corners show that the camera's red covers the full size asked for.
        Assert.Equal([SKColors.Red, SKColors.Red], [saved.GetPixel(0, 1079), saved.GetPixel(2399, 0)]);

        TextWriter standardError = Console.Error;
        using var errors = new StringWriter();
        Console.SetError(errors);
        // The slice drops --picture and its value, so this run saves nothing. The misspelt name
        // must end in exit code 1 and a message, not in an exception.
        Assert.Equal(1, Launcher.Run(LaunchOptions.Parse([.. arguments[2..], "--set", "sped=1"]), typeof(EchoScene).Assembly, "none"));
        Console.SetError(standardError);
        Assert.Equal("Error: EchoScene has no value \"sped\"", errors.ToString().Trim());
    }

    /// <summary>
    /// Parsing alone finds these, before any scene starts, and the message quotes the part that is
    /// wrong.
    /// </summary>
    [Theory]
    [InlineData("--size 12", "\"12\" is no size: write 1920x1080")]
    [InlineData("--frames -3", "\"-3\" is no useful number")]
    [InlineData("--set speed", "\"speed\" is no name=value")]
    [InlineData("--picture", "--picture needs a value")]
    [InlineData("--fast", "--fast is unknown")]
    public void What_makes_no_sense_is_named(string arguments, string message) =>
        Assert.Equal(message, Assert.Throws<FormatException>(() => LaunchOptions.Parse(arguments.Split(' '))).Message);
}
