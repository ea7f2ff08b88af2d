namespace Velmo;

/// <summary>
/// All pieces of somebody's model, before <see cref="ModelUtility"/> puts them together, which uses them up. Whoever wants something else with them
/// disposes of them.
/// </summary>
public sealed class CharacterModelPartsGroup : IDisposable
{
    public CharacterModelParts Face { get; } = new();

    public CharacterModelParts Body { get; private set; } = new();

    /// <summary>What is worn on the head, each with the bone that carries it in <see cref="LiveCharacterModelData.HeadCostumeOptionals"/>.</summary>
    public CharacterModelParts[] Optionals { get; set; } = [];

    /// <summary>Names where face and body came from: people with the same name share what is made of them.</summary>
    internal string Name { get; set; } = "";

    /// <summary>Face and body as one, when they were merged ahead.</summary>
    internal CombinedModel? Combined { get; set; }

    /// <summary>All that was asked for is there.</summary>
    internal bool IsWhole => !IsDamaged && All.All(static part => part.IsWhole);

    /// <summary>What was read does not fit together.</summary>
    internal bool IsDamaged { get; set; }

    private IEnumerable<CharacterModelParts> All => [Face, Body, .. Optionals];

    public void Dispose()
    {
        foreach (CharacterModelParts part in All) part.Dispose();
        Combined?.Dispose();
        Combined = null;
    }

    /// <summary>What a model still shows lives as long as the model.</summary>
    /// <param name="hasMore">The body came with something that was not merged: the strap of a guitar.</param>
    internal void GiveTo(SceneObject model, bool hasMore)
    {
        Belongings own = model.AddComponent<Belongings>();
        own.Keep(Combined!);
        foreach (CharacterModelParts worn in Optionals) own.Keep(worn);
        if (hasMore) own.Keep(Body);
        (Combined, Optionals, Body) = (null, [], hasMore ? new CharacterModelParts() : Body);
    }
}
