namespace Velmo.Client.Tests;

/// <summary>Widgets made from their templates.</summary>
public abstract class WidgetTest : UITest
{
    protected T Make<T>() where T : Component => Templates.Create<T>(Root);

    /// <summary>Pictures are read on other threads.</summary>
    protected void AwaitPictures() => Until(static () => !AssetManager.Instance.IsActive);

    /// <summary>The sprites or texts of the parts of a name that are seen.</summary>
    protected static string Shown(Component widget, string part) => string.Join(' ', widget.GetComponentsInChildren<Graphic>()
        .Where(it => it.Name == part && it.Enabled)
        .Select(it => it is Velmo.UI.AtlasImage image ? image.SpriteName : (it as Text)?.Content));

    protected static void Say(string key, string text)
    {
        GameContext.MasterWordings = () => [new MasterWording { wordingKey = key, value = text }];
        WordingManager.AddMasterWording();
    }
}
