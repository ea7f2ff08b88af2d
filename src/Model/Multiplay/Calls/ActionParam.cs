/*
 * Carries one action as a value; the shorter constructor leaves the vector at zero.
 */
namespace Velmo.Multiplay;

public record struct ActionParam(ActionType actionType, int actionId, float param, Vector3 vector)
{
    public ActionParam(ActionType actionType, int actionId, float param = 0)
        : this(actionType, actionId, param, Vector3.Zero)
    {
    }
}
