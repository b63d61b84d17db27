/*
 * Declares the network events for hits, damage and effects on entities. Feedback, damage,
 * invulnerability and jamming are marked as sent by the server, while the two knife hits and the
 * flash name no sender. Entities are nullable throughout, so a receiver has to check them before
 * use.
 */
using Legacy.Network;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[Event(12, By.Server)]
public sealed partial class Player_FeedbackEvent
{
    public partial Entity? Target { get; set; }
    [Range(0, 25, 10)] public partial float Duration { get; set; }
}

[Event(40)]
public sealed partial class Player_ThrowingKnifeDynamicHitEvent
{
    public partial Entity? Knife { get; set; }
    [Range(-300, 300, 100)] public partial Vector3 Position { get; set; }
    /// <summary>
    /// What sets this event apart from the static hit, which has a place and a material but neither
    /// a target nor a bone.
    /// </summary>
    public partial Entity? Target { get; set; }
    public partial int BoneType { get; set; }
    [Range(0, 63)] public partial int Material { get; set; }
}

[Event(43, By.Server)]
public sealed partial class Player_DamageEvent
{
    public partial Entity? Source { get; set; }
    public partial Entity? Target { get; set; }
    /// <summary>
    /// Up to 3 either way on each axis, so it can hold only a small distance and no place in the
    /// world.
    /// </summary>
    [Range(-3, 3, 200)] public partial Vector3 Offset { get; set; }
    public partial bool ShowCrosshair { get; set; }
    public partial bool IsHead { get; set; }
    public partial bool IsMultiShot { get; set; }
    [Range(0, 2048, 100)] public partial float Damage { get; set; }
    /// <summary>
    /// Each part lies between -1 and 1, which is enough for a direction of length one but not for a
    /// distance.
    /// </summary>
    [Range(-1, 1, 10), Flat] public partial Vector3 SourceDirection { get; set; }
    public partial int DamageType { get; set; }
}

[Event(44)]
public sealed partial class Player_FlashEvent
{
    public partial Entity? Target { get; set; }
    [Range(0, 25, 10)] public partial float Duration { get; set; }
}

[Event(46)]
public sealed partial class Player_ThrowingKnifeStaticHitEvent
{
    public partial Entity? Knife { get; set; }
    [Range(-300, 300, 100)] public partial Vector3 Position { get; set; }
    [Range(0, 63)] public partial int Material { get; set; }
}

[Event(49, By.Server)]
public sealed partial class Player_InvulnerabilityEvent
{
    public partial Entity? Target { get; set; }
    /// <summary>
    /// One event serves for both the beginning and the end, so it carries no duration, unlike the
    /// flash and the jammer.
    /// </summary>
    public partial bool IsActive { get; set; }
}

[Event(56, By.Server)]
public sealed partial class Player_JammerEvent
{
    public partial Entity? Target { get; set; }
    /// <summary>
    /// Has the same bounds as in the feedback and flash events, 0 to 25.
    /// </summary>
    [Range(0, 25, 10)] public partial float Duration { get; set; }
}
// csharpier-ignore-end
