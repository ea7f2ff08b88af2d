namespace Velmo;

/// <summary>The note below the chances.</summary>
public sealed class GachaMemberRateWordCell : Component;
