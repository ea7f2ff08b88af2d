namespace Velmo;

/// <summary>Somebody who is there, as they are at a moment.</summary>
/// <param name="Face">Without "face_".</param>
public sealed record ScriptStanding(ScriptPerson Person, ScenarioCharacterLayout.Side Side, float OffsetX, string Clothes, string Face)
{
    public ScenarioCharacterLayout Layout => new(Side, Person.Id, Person.ModelIn(Clothes), "", Director.FaceOf(Face), OffsetX);
}
