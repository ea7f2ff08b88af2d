using Velmo.Content.Drawing;

namespace Velmo.Content.Small;

/// <summary>How tall and broad somebody is beside the others, who all have the same bones.</summary>
internal readonly record struct Stature(float Size, float Head, float Shoulders)
{
    public static readonly Stature Average = new(1, 1, 0);

    /// <summary>A head is nearly as large for everybody, so that who has a small body looks young.</summary>
    public static Stature Of(Traits person)
    {
        float size = 1 + (person.Height - 166) * 0.0042f;
        return new Stature(size, 1 + (size - 1) * 0.3f, (person.Build.Shoulders - 45) * 0.32f);
    }
}
