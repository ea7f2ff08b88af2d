using Velmo.Engine;

namespace Velmo;

/// <summary>Where developers start: lists the scenes and opens them. Escape comes back.</summary>
[Scene("Lists the scenes and opens them")]
public sealed class Bootstrap : Component
{
    [Part] private readonly SceneObject content = null!;

    protected override void OnFirstFrame()
    {
        Color[] colors = [.. ((string[])["#66DD11", "#33BBEE", "#FFAA00", "#EE4466", "#BB33EE"]).Select(Parse)];
        int count = 0;
        foreach ((string name, string about) in new SceneCatalog(typeof(Bootstrap).Assembly).List)
            if (name != nameof(Bootstrap)) Templates.Create<BootstrapRow>(content).Show(name, about, colors[count++ % colors.Length]);
    }

    private static Color Parse(string code) => (Color)Templates.Library.Values.Read(typeof(Color), code);
}
