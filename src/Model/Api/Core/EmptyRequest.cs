namespace Velmo;

/// <summary>The request of a call that sends no body. It never becomes bytes.</summary>
public sealed class EmptyRequest;
