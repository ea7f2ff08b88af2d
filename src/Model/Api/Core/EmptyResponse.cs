namespace Velmo;

/// <summary>The reply of a call that is answered without a body. It never becomes bytes.</summary>
public sealed class EmptyResponse;
