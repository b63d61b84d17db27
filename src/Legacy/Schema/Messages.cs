/*
 * Declares the events that carry messages to players, such as kill notices, feedback, emojis and
 * the wish to play again. Several share a pattern of Name, SpriteIndex and Duration, but they are
 * separate classes without a common base, so a change to one has to be repeated in the others by
 * hand. Their properties are partial, with the bodies supplied elsewhere in the same classes.
 */
using Legacy.Network;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[Event(15)]
public sealed partial class G_MessageEvent
{
    [Range(0, 255)] public partial int MessageType { get; set; }
    public partial string? Message { get; set; }
}

[Event(25, By.Server)]
public sealed partial class G_MessageSystemEvent
{
    /// <summary>
    /// Narrower than MessageType of G_MessageEvent: only 0 to 3 fit here, against 0 to 255 there,
    /// so the values of the two are not interchangeable.
    /// </summary>
    [Range(0, 3)] public partial int MessageType { get; set; }
    public partial string? Source { get; set; }
    public partial string? Target { get; set; }
    [Range(0, 3)] public partial int SourceSide { get; set; }
    [Range(0, 3)] public partial int TargetSide { get; set; }
    [Range(0, 255)] public partial int WeaponID { get; set; }
    [Range(0, 7)] public partial int AccoladeType { get; set; }
    public partial string? AdditionalInfo { get; set; }
}

[Event(42, By.Server)]
public sealed partial class G_MessagePersonalEvent
{
    /// <summary>
    /// Marked Ascii, unlike Name below, which is ordinary text.
    /// </summary>
    [Ascii] public partial string? PlayFabId { get; set; }
    public partial string? Name { get; set; }
    public partial bool IsNameVictim { get; set; }
    [Range(0, 3)] public partial int Side { get; set; }
    [Range(0, 255)] public partial int WeaponID { get; set; }
    [Range(0, 255)] public partial int SpriteIndex { get; set; }
    [Range(0, 63)] public partial int WeaponLevel { get; set; }
    /// <summary>
    /// The upper bound is 20, so a longer respawn time does not fit the declared range.
    /// </summary>
    [Range(0, 20, 100)] public partial float SecondsOfRespawn { get; set; }
}

[Event(47, By.Server)]
public sealed partial class G_MessageExtraAmmoEvent
{
    public partial string? Name { get; set; }
    [Range(0, 255)] public partial int SpriteIndex { get; set; }
}

[Event(48, By.Server)]
public sealed partial class G_MessageFeedbackEvent
{
    public partial string? Name { get; set; }
    [Range(0, 255)] public partial int SpriteIndex { get; set; }
    [Range(0, 25, 10)] public partial float Duration { get; set; }
    public partial float NewProperty { get; set; }
}

[Event(57, By.Server)]
public sealed partial class G_MessageSixthSenseEvent
{
    public partial string? Name { get; set; }
    [Range(0, 255)] public partial int SpriteIndex { get; set; }
    [Range(0, 25, 10)] public partial float Duration { get; set; }
    public partial float NewProperty { get; set; }
    /// <summary>
    /// Has no Sender mark, unlike Source in SwitchWeaponEvent, so it is a plain value for the
    /// raising code to set. It may be null.
    /// </summary>
    public partial Entity? Source { get; set; }
    public partial float Range { get; set; }
    public partial float PropagationTime { get; set; }
    public partial float DamageMult { get; set; }
}

[Event(58, By.Server)]
public sealed partial class G_MessageJammerEvent
{
    public partial string? Name { get; set; }
    [Range(0, 255)] public partial int SpriteIndex { get; set; }
    [Range(0, 25, 10)] public partial float Duration { get; set; }
    public partial float NewProperty { get; set; }
}

[Event(59)]
public sealed partial class G_MessageEmojiEvent
{
    [Range(0, 7)] public partial int Index { get; set; }
    /// <summary>
    /// Sender stands on a string here, while in events such as CreateBulletEvent it stands on an
    /// Entity.
    /// </summary>
    [Ascii, Sender] public partial string? PlayFabId { get; set; }
    /// <summary>
    /// The range is signed and covers seven values, from -3 to 3, so it cannot serve as an array
    /// index as it stands.
    /// </summary>
    [Range(-3, 3)] public partial int EmojiId { get; set; }
}

[Event(60)]
public sealed partial class G_MessagePlayAgainEvent
{
    [Ascii, Sender] public partial string? PlayFabId { get; set; }
    public partial bool PlayAgain { get; set; }
}

[Event(63, By.Server)]
public sealed partial class G_MessageArmorShreddingEvent
{
    public partial string? Name { get; set; }
    /// <summary>
    /// Declared without a Range, as is Duration below, while the other events with a SpriteIndex
    /// limit it to 0 to 255.
    /// </summary>
    public partial int SpriteIndex { get; set; }
    public partial float Duration { get; set; }
    public partial Entity? Source { get; set; }
}
// csharpier-ignore-end
