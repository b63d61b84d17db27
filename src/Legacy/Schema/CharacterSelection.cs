/*
 * Declares the network events for choosing characters before play. The client reports that it is
 * ready and sends its selection requests; the server assigns teams, shows the selection, confirms
 * a choice, announces turns and hands out the chosen build.
 */
using Legacy.Network;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[Event(16, By.Server)]
public sealed partial class CHS_TeamAssignedEvent
{
    [Range(0, 3)] public partial int TeamIndex { get; set; }
}

[Event(17, By.Client)]
public sealed partial class CHS_ClientReadyEvent;

[Event(18, By.Server)]
public sealed partial class CHS_ShowSelectionEvent
{
    [Range(0, 3)] public partial int ActualSide { get; set; }
    /// <summary>
    /// The slots count from 0 and the orders below from 1, so Slot3 and Order4 are the last of four
    /// each.
    /// </summary>
    [Range(0, 255)] public partial int Slot0 { get; set; }
    [Range(0, 255)] public partial int Slot1 { get; set; }
    [Range(0, 255)] public partial int Slot2 { get; set; }
    [Range(0, 255)] public partial int Slot3 { get; set; }
    public partial string? Order1 { get; set; }
    public partial string? Order2 { get; set; }
    public partial string? Order3 { get; set; }
    public partial string? Order4 { get; set; }
    [Range(0, 2048, 10)] public partial float InitialCountdown { get; set; }
}

[Event(19, By.Server)]
public sealed partial class CHS_SelectionConfirmationEvent
{
    public partial bool Result { get; set; }
    [Range(0, 15)] public partial int CharacterIndex { get; set; }
}

[Event(20, By.Client)]
public sealed partial class CHS_SelectionRequestEvent
{
    [Range(0, 32)] public partial int CharacterIndex { get; set; }
    /// <summary>
    /// Tentative and final choices travel in the same event, so a receiver has to look at this
    /// before it treats the character as settled.
    /// </summary>
    public partial bool IsFinal { get; set; }
}

[Event(30, By.Server)]
public sealed partial class CHS_ChosenBuildEvent
{
    /// <summary>
    /// Typed by the interface only, so the event itself does not say which kind of token it
    /// carries.
    /// </summary>
    public partial IToken? Data { get; set; }
}

[Event(55, By.Server)]
public sealed partial class CHS_TurnEvent
{
    [Ascii] public partial string? PlayFabID { get; set; }
    [Range(0, 255)] public partial int turnSeconds { get; set; }
    /// <summary>
    /// May fall below zero, down to -2048, while InitialCountdown starts at 0; a receiver has to
    /// cope with a negative rest.
    /// </summary>
    [Range(-2048, 2048, 100)] public partial float remianingSeconds { get; set; }
    [Range(0, 255)] public partial int side { get; set; }
    /// <summary>
    /// Spelled in lower case, unlike Order1 to Order4 of the selection event; code that reads both
    /// has to keep the two spellings apart.
    /// </summary>
    public partial string? order1 { get; set; }
    public partial string? order2 { get; set; }
    public partial string? order3 { get; set; }
    public partial string? order4 { get; set; }
}
// csharpier-ignore-end
