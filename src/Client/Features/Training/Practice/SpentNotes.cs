namespace Velmo;

/// <summary>What is chosen flies as notes along the strings into the card.</summary>
public sealed class SpentNotes : Component
{
    private const float FlyTime = 0.45f, Pause = 0.07f;

    [Part] private readonly TiedStrings strings = null!;
    [Part] private readonly Ellipse[] notes = null!;
    private int next;

    /// <param name="count">More than there are notes look like a handful.</param>
    public void Fly(int count)
    {
        for (int i = 0; i < Math.Min(count, notes.Length); i++)
        {
            Ellipse note = notes[next];
            next = (next + 1) % notes.Length;
            Motion.KillAll(note);
            float way = 0;
            note.SceneObject.SetActive(false);
            Motion.To(() => way, value => Place(note, way = value), 1, FlyTime).After(i * Pause).With(Ease.InQuad).On(note)
                .OnFinish(() => note.SceneObject.SetActive(false));
        }
    }

    private void Place(Ellipse note, float way)
    {
        note.SceneObject.SetActive(true);
        note.RectTransform.AnchoredPosition = strings.PointAt(way);
        // It leaves small and comes close.
        note.Transform.LocalScale = new Vector3(float.Lerp(0.5f, 1, way));
    }
}
