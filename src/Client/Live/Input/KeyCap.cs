namespace Velmo;

/// <summary>Makes a text say what is printed on a key of the player's keyboard.</summary>
public sealed class KeyCap : Component
{
    /// <summary>By its place.</summary>
    public Key Key { get; set; }

    protected override void OnCreated() => this.GetComponent<Text>()!.Content = Device.LetterOn(Key);
}
