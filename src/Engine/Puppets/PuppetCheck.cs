/*
 * Refuses a figure whose numbers, indices or array lengths do not fit together, and changes
 * nothing in it. Parameters come first, then the dials of each pull, then the layers, whose
 * indices are held against the counts in the model. The first fault ends the run with an exception
 * that names its owner. PuppetFile calls it before it writes and after it has read, so both
 * directions keep the same rules.
 */
using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>Whether all numbers of a figure are sound. Whoever shows it need not look again.</summary>
internal static class PuppetCheck
{
    /// <summary>No painting is as wide. It also keeps every sum finite.</summary>
    private const float Largest = 1e6f;

    /// <exception cref="InvalidDataException">The text names what is wrong.</exception>
    public static void Run(PuppetModel model)
    {
        Numbers("the figure", model.Origin.X, model.Origin.Y, model.UnitSize);
        var ids = new HashSet<string>();
        foreach (PuppetParameter parameter in model.Parameters)
        {
            Numbers(parameter.Id, parameter.Min, parameter.Max, parameter.Rest);
            Require(parameter.Min <= parameter.Rest && parameter.Rest <= parameter.Max, parameter.Id, "rests outside of its range");
            // Add returns false for an id that the set already holds, so the second of two equal
            // ids is reported.
            Require(ids.Add(parameter.Id), parameter.Id, "stands there twice");
        }

        for (int i = 0; i < model.Pulls.Count; i++)
            foreach (PuppetDial dial in model.Pulls[i].Dials) Run(dial, $"pull {i}", model.Parameters.Count);
        foreach (PuppetLayer layer in model.Layers) Run(layer, model);
    }

    private static void Run(PuppetDial dial, string name, int parameters)
    {
        foreach (PuppetShare share in dial.Shares)
        {
            // As an unsigned number −1 becomes 4294967295, so one comparison refuses both negative
            // and too large indices.
            Require((uint)share.Parameter < parameters, name, $"follows parameter {share.Parameter} of {parameters}");
            Numbers(name, share.Factor);
        }

        Numbers(name, MemoryMarshal.Cast<Vector2, float>(dial.Line));
        // PuppetDial.ValueAt stops at the first point beyond the sum, which finds the right
        // stretch only while x rises. Points at 0, 10 and 5 fail, and so do two at the same x; a
        // line of one point or none passes.
        for (int i = 1; i < dial.Line.Length; i++) Require(dial.Line[i - 1].X < dial.Line[i].X, name, "has a line that does not run to the right");
    }

    private static void Run(PuppetLayer layer, PuppetModel model)
    {
        int count = layer.Places.Length;
        Require(layer.Texture.Length == count, layer.Name, $"has {count} places and {layer.Texture.Length} of them on its picture");
        Require(layer.Triangles.Length % 3 == 0, layer.Name, "has a triangle with a corner too few");
        // Corners are unsigned, so only the upper end needs a test. Require would build its text
        // for each corner, even a sound one.
        foreach (ushort corner in layer.Triangles)
            if (corner >= count) throw Fault(layer.Name, $"has a corner {corner} of {count}");
        // An index past the end of the pictures is let through: Puppet does not draw such a layer.
        Require(layer.Picture >= 0, layer.Name, "has no picture");
        Require(layer.Blend <= PuppetBlend.Multiply, layer.Name, $"blends in way {layer.Blend}");
        foreach (int mask in layer.Masks)
        {
            Require((uint)mask < model.Layers.Count, layer.Name, $"is masked by layer {mask} of {model.Layers.Count}");
            // Puppet draws a mask without looking at masks of its own. This also refuses a layer
            // that masks itself. The index must have passed the line above first.
            Require(model.Layers[mask].Masks.Length == 0, layer.Name, "is masked by a layer that has a mask itself");
        }

        Numbers(layer.Name, MemoryMarshal.Cast<Vector2, float>(layer.Places));
        Numbers(layer.Name, MemoryMarshal.Cast<Vector2, float>(layer.Texture));
        Pull(layer.Opacity, canLack: true);
        foreach (PuppetBend bend in layer.Bends)
        {
            switch (bend)
            {
                case PuppetShift shift:
                    Pull(shift.Pull);
                    // A way is two floats, x and y, hence the size of 2.
                    Each(MemoryMarshal.Cast<Vector2, float>(shift.Ways), 2);
                    break;
                case PuppetTurn turn:
                    Pull(turn.Aside, canLack: true);
                    Pull(turn.Up, canLack: true);
                    Numbers(layer.Name, turn.Middle.X, turn.Middle.Y);
                    Each(turn.Depths, 1);
                    Each(turn.Firmness, 1);
                    break;
                case PuppetHang hang:
                    Pull(hang.Pull);
                    Each(hang.Lengths, 1);
                    break;
                case PuppetJoint joint:
                    Pull(joint.Pull);
                    Numbers(layer.Name, joint.Middle.X, joint.Middle.Y);
                    Each(joint.Shares, 1);
                    break;
            }
        }

        // With four pulls 0 to 3 are allowed, and −1 only where a pull can lack.
        void Pull(int pull, bool canLack = false) => Require(
            pull >= (canLack ? -1 : 0) && pull < model.Pulls.Count, layer.Name, $"follows pull {pull} of {model.Pulls.Count}");

        // Either one item serves all vertices or each has its own: for 10 vertices of size 2, that
        // is 2 or 20 floats.
        void Each(ReadOnlySpan<float> values, int size)
        {
            Require(values.Length == size || values.Length == count * size, layer.Name, $"bends {values.Length / size} of its {count} vertices");
            Numbers(layer.Name, values);
        }
    }

    private static void Numbers(string name, params ReadOnlySpan<float> values)
    {
        foreach (float value in values)
            if (!(MathF.Abs(value) <= Largest)) throw Fault(name, $"has a number {value}"); // Also for what is no number at all.
    }

    private static void Require(bool isSound, string name, string fault)
    {
        if (!isSound) throw Fault(name, fault);
    }

    private static InvalidDataException Fault(string name, string fault) => new($"\"{name}\" {fault}");
}
