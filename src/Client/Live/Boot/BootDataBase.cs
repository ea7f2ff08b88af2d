namespace Velmo;

/// <summary>What a screen hands to the scene that it opens.</summary>
public abstract class BootDataBase;
