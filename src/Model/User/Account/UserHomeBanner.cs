/*
 * Carries one banner as data serialized by member names, with its destination stored as text.
 */
using Kt;

namespace Velmo;

/// <summary>A banner of the home screen.</summary>
[MessagePackObject(true)]
public sealed class UserHomeBanner
{
    public int homeBannerId;
    public int seq;
    public string? name;
    public string? assetbundleName;
    public string? transitionDestinationType;
    public int transitionDestinationId;
    public long startAt;

    /// <summary>The first moment without it.</summary>
    public long endAt;

    /// <summary>
    /// Worked out from the text at each access and not serialized, since the text already is.
    /// </summary>
    [IgnoreMember]
    public TransitionDestinationType TransitionDestinationType
        => TextUtility.StringToEnum<TransitionDestinationType>(transitionDestinationType);
}
