namespace Velmo.Engine;

/// <summary>One step of every frame. Parts of the engine, and whoever hosts it, join in the order in which they are to run.</summary>
public sealed class FrameStep(string name)
{
    private readonly List<Action> parts = [];

    public string Name { get; } = name;

    public FrameStep Join(Action part)
    {
        parts.Add(part);
        return this;
    }

    public void Leave(Action part) => parts.Remove(part);

    internal void Run()
    {
        for (int i = 0; i < parts.Count; i++)
        {
            try
            {
                parts[i]();
            }
            catch (Exception error)
            {
                Log.Exception(error, Name);
            }
        }
    }
}
