namespace Velmo.Engine;

/// <summary>Clips that are faded into each other. Only the proportion of their weights counts.</summary>
public sealed class ClipLayer
{
    private readonly List<Input> inputs = [];

    public int InputCount => inputs.Count;

    /// <summary>How much of it is laid over the layers below.</summary>
    public float Weight { get; set; } = 1;

    /// <summary>From 0, where nothing plays here, to 1. It hides the layers below only as far as it is there.</summary>
    public float Presence { get; set; } = 1;

    /// <summary>Adds to the layers below by how much it differs from rest, in place of covering them.</summary>
    public bool IsAdditive { get; set; }

    /// <summary>None moves everything.</summary>
    public ClipMask? Mask { get; set; }

    /// <summary>Of all weights.</summary>
    public float Total
    {
        get
        {
            float total = 0;
            foreach (Input input in inputs) total += input.Weight;
            return total;
        }
    }

    public void Add(ClipPlayer? player) => inputs.Add(new Input(player, 0));

    public ClipPlayer? GetPlayer(int index) => inputs[index].Player;

    public void SetPlayer(int index, ClipPlayer? player) => inputs[index] = inputs[index] with { Player = player };

    public float GetWeight(int index) => inputs[index].Weight;

    public void SetWeight(int index, float weight) => inputs[index] = inputs[index] with { Weight = weight };

    internal void Play(double seconds, List<MixedValue> values, List<Action> calls)
    {
        float total = Total, strength = Weight * Presence;
        bool hasSay = false;
        foreach ((ClipPlayer? player, float weight) in inputs)
        {
            if (player is null || (weight <= 0 && !player.HasJumped)) continue;
            player.Advance(seconds, calls);
            if (weight <= 0 || strength <= 0) continue;
            player.AddTo(weight / total);
            hasSay = true;
        }

        if (!hasSay) return;
        foreach (MixedValue value in values) value.Cover(Mask is null || Mask.Includes(value.Path) ? strength : 0, IsAdditive);
    }

    private readonly record struct Input(ClipPlayer? Player, float Weight);
}
