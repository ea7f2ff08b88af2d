namespace Velmo;

/// <summary>Somebody who is there, as they are at a moment.</summary>
/// <param name="Turn">The movement by which they look to a side; empty when they look ahead.</param>
/// <param name="Face">Without "face_".</param>
public sealed record ScriptStanding(ScriptPerson Person, ScenarioCharacterLayout.Side Side, float OffsetX, string Clothes, string Turn, string Face)
{
    public ScenarioCharacterLayout Layout => new(Side, Person.Id, Person.ModelIn(Clothes), Turn, Director.FaceOf(Face), OffsetX);
}
