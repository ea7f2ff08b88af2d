namespace Velmo.Engine;

/// <summary>
/// A figure and what is asked of it: begin each moment at rest, say what shall be otherwise, then bend. It needs no running game, so a
/// builder of content can draw strips with it.
/// </summary>
public sealed class PuppetPose
{
    private readonly Dictionary<string, PuppetValue> byId = [];
    private readonly List<Swing> swings = [];
    private readonly PuppetValue[] parameters;
    private readonly BentLayer[] layers;
    private readonly float[] pulls;

    public PuppetPose(PuppetModel model)
    {
        Model = model;
        parameters = [.. model.Parameters.Select(static parameter => new PuppetValue(parameter))];
        foreach (PuppetValue each in parameters) byId[each.Id] = each;
        layers = BentLayer.InOrder(model.Layers);
        pulls = new float[model.Pulls.Count];
        Vector2[] places = [.. model.Layers.SelectMany(static layer => layer.Places)];
        if (places.Length > 0) Painted = Rect.FromCorners(places.Aggregate(Vector2.Min), places.Aggregate(Vector2.Max));
        Bend(0);
    }

    public PuppetModel Model { get; }

    public IReadOnlyList<PuppetValue> Parameters => parameters;

    /// <summary>The box around all layers at rest.</summary>
    public Rect Painted { get; }

    /// <summary>From back to front, as they are bent now.</summary>
    public ReadOnlySpan<BentLayer> Layers => layers;

    /// <summary>None when the figure has no such parameter.</summary>
    public PuppetValue? Find(string id) => byId.GetValueOrDefault(id);

    /// <summary>Lets hair and cloth swing. One that asks for what the figure lacks is named in the log and left out.</summary>
    public void SetSprings(PuppetSprings springs)
    {
        swings.Clear();
        foreach (PuppetSpring spring in springs.springs)
            if (Swing.Create(spring, this) is { } swing) swings.Add(swing);
    }

    public void Rest()
    {
        foreach (PuppetValue value in parameters) value.Value = value.Parameter.Rest;
    }

    /// <summary>Takes on what is asked of it now.</summary>
    /// <param name="seconds">Since the last time: so long springs have swung.</param>
    public void Bend(float seconds)
    {
        foreach (Swing swing in swings) swing.Step(seconds);
        for (int i = 0; i < pulls.Length; i++) pulls[i] = ValueOf(Model.Pulls[i]);
        foreach (BentLayer layer in layers) layer.Bend(pulls);
    }

    /// <summary>Whether anything of the figure is at a point, in the painter's lengths.</summary>
    public bool IsAt(Vector2 point)
    {
        foreach (BentLayer layer in layers)
            if (layer.IsAt(point)) return true;
        return false;
    }

    private float ValueOf(PuppetPull pull)
    {
        float product = 1;
        foreach (PuppetDial dial in pull.Dials)
        {
            float sum = 0;
            foreach (PuppetShare share in dial.Shares) sum += parameters[share.Parameter].InRange * share.Factor;
            product *= dial.ValueAt(sum);
        }

        return product;
    }
}
