namespace Velmo.Content.Music;

internal enum ConsonantKind
{
    None,

    /// <summary>The mouth closes, then bursts open: k, t, p.</summary>
    Stop,

    /// <summary>Noise at the teeth: s, sh.</summary>
    Hiss,

    /// <summary>A gap, then noise: ch, ts.</summary>
    StopHiss,

    /// <summary>Breath through the vowel: h, f.</summary>
    Breath,

    /// <summary>The mouth is closed, the nose sounds: m, n.</summary>
    Nasal,

    /// <summary>The tongue only touches or glides: r, l, y, w.</summary>
    Glide,
}
