namespace Velmo.Engine;

/// <summary>Objects that were told to leave; they go together, before anything is drawn.</summary>
public sealed class Graveyard
{
    private readonly List<EngineObject> leaving = [];

    internal void Add(EngineObject it) => leaving.Add(it);

    internal void Bury()
    {
        // By index: a destroyed hook may send others after it.
        for (int i = 0; i < leaving.Count; i++) leaving[i].DestroyImmediate();
        leaving.Clear();
    }
}
