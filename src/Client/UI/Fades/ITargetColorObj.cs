/*
 * Reads and writes the colour of several kinds of component through one interface. Init walks an
 * object, and its descendants if asked, and collects the matching components in a list;
 * TargetColor then works on that list alone and does not search the scene again. The nested
 * classes differ in the component type and in the property their two delegates reach. Init has to
 * run first: with an empty list, reading gives white and writing changes nothing.
 */
namespace Velmo;

public sealed partial class ColorFader
{
    /// <summary>The colour of one kind of thing, and of its children if wanted.</summary>
    public interface ITargetColorObj
    {
        Color TargetColor { get; set; }

        void Init(SceneObject targetObj, bool containChildren);
    }

    /// <summary>Collects components of one kind; the first tells the colour of all.</summary>
    private class TargetColorObj<T>(Func<T, Color> get, Action<T, Color> set) : ITargetColorObj where T : Component
    {
        private readonly List<T> sprites = [];

        public Color TargetColor
        {
            // Components that are no longer alive stay in the list but are skipped, so the answer
            // passes to the next living one in order of collection.
            get => sprites.Find(static it => it.IsAlive()) is { } first ? get(first) : Color.White;
            set
            {
                foreach (T sprite in sprites)
                    if (sprite.IsAlive()) set(sprite, value);
            }
        }

        /// <summary>
        /// Adds to the list without emptying it. An object comes before its children, so its own
        /// colour is the one read.
        /// </summary>
        public void Init(SceneObject targetObj, bool containChildren)
        {
            if (targetObj.GetComponent<T>() is { } sprite && IsWanted(sprite)) sprites.Add(sprite);
            if (!containChildren) return;
            foreach (SceneObject child in targetObj.Children) Init(child, true);
        }

        protected virtual bool IsWanted(T sprite) => true;
    }

    /// <summary>Texts keep their colour.</summary>
    private sealed class GraphicColor() : TargetColorObj<Graphic>(static it => it.Color, static (it, color) => it.Color = color)
    {
        /// <summary>
        /// A text is left out, but Init still goes on to its children.
        /// </summary>
        protected override bool IsWanted(Graphic sprite) => sprite is not Text;
    }

    private sealed class SpriteRendererColor() : TargetColorObj<SpriteRenderer>(static it => it.Color, static (it, color) => it.Color = color);

    private sealed class CameraColor() : TargetColorObj<CameraFade>(static it => it.Color, static (it, color) => it.Color = color);

    private sealed class AreaSpriteColor() : TargetColorObj<AreaSpriteRenderer>(static it => it.BaseColor, static (it, color) => it.BaseColor = color);

    private sealed class AreaSpriteMultiplicationColor()
        : TargetColorObj<AreaSpriteRenderer>(static it => it.MultiplicationColor, static (it, color) => it.MultiplicationColor = color);

    private sealed class SkeletonModelColor() : TargetColorObj<SkeletonModel>(static it => it.BaseColor, static (it, color) => it.BaseColor = color);

    private sealed class SkeletonModelMultiplicationColor()
        : TargetColorObj<SkeletonModel>(static it => it.MultiplicationColor, static (it, color) => it.MultiplicationColor = color);
}
