/*
 * Shows each gallery page in turn and gathers the types of the components in the scenes, then
 * names the Velmo.UI components that did not appear. Templates and texts are registered before the
 * gallery is created, and the game steps 20 times per page so that its widgets can come up.
 */
using Velmo.Client.Tests;
using Velmo.Client.Tests.Media;
using Velmo.Engine;

namespace Velmo.Tests.Debug;

public class GalleryWidgetsTests : ClientTest
{
    [Fact]
    public void Every_widget_is_on_a_page()
    {
        Templates.Library.AddAll(typeof(Gallery).Assembly);
        GameContext.BuiltInText = path => File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Resources", path + ".txt"));
        Gallery gallery = new SceneObject("Gallery").AddComponent<Gallery>();
        Step();
        SilentSounds.LoadForGallery();

        var shown = new HashSet<Type>();
        foreach (Type page in Gallery.Pages)
        {
            gallery.Show(page);
            Step(20);
            // Inactive objects count too. Base types are added along with each component, so a
            // common or abstract base is covered by a widget derived from it.
            foreach (SceneObject root in Game.Scenes.Roots)
                foreach (Component component in root.GetComponentsInChildren<Component>(includeInactive: true))
                    for (Type? type = component.GetType(); type is not null; type = type.BaseType) shown.Add(type);
        }

        IEnumerable<string> missing = typeof(Gallery).Assembly.GetTypes()
            .Where(type => type.Namespace == "Velmo.UI" && type.IsSubclassOf(typeof(Component)) && !shown.Contains(type))
            .Select(type => type.Name);
        // Asserts on the names, so a failure tells which widgets still need a page.
        Assert.Empty(missing);
    }
}
