using Velmo.Engine;

namespace Velmo.Tests.Debug;

/// <summary>Plays every scene without a window.</summary>
public class ScenesTests
{
    private static readonly SceneCatalog Catalog = new(typeof(Bootstrap).Assembly);

    public static TheoryData<string> Names => [.. Catalog.List.Select(it => it.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Plays_without_an_error(string name)
    {
        var errors = new List<string>();
        void Listen(LogLine line)
        {
            if (line.Kind >= LogKind.Error) errors.Add(line.Stack.Length > 0 ? line.Stack : line.Text);
        }

        Log.Written += Listen;
        double now = 0;
        using (var game = new GameLoop(() => now))
        {
            Catalog.AddTo(game.Scenes, new Dictionary<string, string>());
            game.Scenes.Load(name);
            for (int frame = 0; frame < 300; frame++)
            {
                now += 1 / 60.0;
                game.Step();
            }

            Assert.Equal(name, game.Scenes.ActiveName);
        }

        Log.Written -= Listen;
        Assert.Empty(errors);
    }
}
