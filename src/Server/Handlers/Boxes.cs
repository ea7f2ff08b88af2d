namespace Velmo.Server;

/// <summary>Looks into the boxes of the tables.</summary>
internal static class Boxes
{
    /// <summary>Nothing when there is no such box.</summary>
    public static UserResource[] Open(CachedMaserDataAll tables, string purpose, int id)
    {
        Dictionary<int, MasterResourceBox>? boxes = tables.resourceBoxes!.GetValueOrDefault(purpose);
        return [.. (boxes?.GetValueOrDefault(id)?.details ?? []).Select(detail => new UserResource(detail))];
    }

    public static UserResource Times(this UserResource resource, int factor) =>
        new(resource.resourceId, resource.resourceType, resource.resourceLevel, resource.quantity * factor);
}
