namespace Velmo.Client.Tests;

/// <summary>Draws what a game without a window shows now, whenever someone asks, into a folder of artifacts/walk.</summary>
internal sealed class WalkPictures : IDisposable
{
    private const int Width = 1920, Height = 1080;

    private readonly PlayedGame game;
    private readonly string folder;
    private readonly Window window = new("Walk", Width, Height, offscreen: true);
    private readonly GraphicsDevice device;
    private string? wanted;
    private int count;

    private WalkPictures(PlayedGame game, string name)
    {
        this.game = game;
        folder = Directory.CreateDirectory(Path.Join(Environment.GetEnvironmentVariable("VELMO_PICTURES"), "walk", name)).FullName;
        device = new GraphicsDevice(window.FindFunction);
        (GameLoop.Current.Graphics.Device, GameLoop.Current.Graphics.IsResting) = (device, true);
        GameLoop.Current.FrameEnd.Join(() =>
        {
            if (wanted is not null) Screenshot.Save(wanted);
        });
    }

    /// <summary>"./test walk" sets it: the built content, with which every step then leaves a picture.</summary>
    public static string? Content { get; } = Environment.GetEnvironmentVariable("VELMO_WALK");

    public static WalkPictures? Of(PlayedGame game, string name) => Content is null ? null : new WalkPictures(game, name);

    public void Take(string name)
    {
        GameLoop.Current.Graphics.IsResting = false;
        game.Step(4); // Stages are seen some frames later.
        wanted = Path.Join(folder, $"{++count:00} {name.TrimEnd('?', '!', ',')}.png");
        game.Step();
        (GameLoop.Current.Graphics.IsResting, wanted) = (true, null);
    }

    public void Dispose()
    {
        GameLoop.Current.Graphics.Device = null;
        device.Dispose();
        window.Dispose();
    }
}
