using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>A game event and what it has to be like. Name it once; one place publishes it and others wait for it.</summary>
internal sealed record Signal(GenericGameEventVariant Variant, params MetaDataIntConstraintBlueprint[] Constraints)
{
    public static Signal Kill { get; } = new(GenericGameEventVariant.Kills);

    /// <summary>Once for each unit, as is <see cref="LootSecured"/>.</summary>
    public static Signal LootTaken { get; } = new(GenericGameEventVariant.PickedUpLoot);
    public static Signal LootSecured { get; } = new(GenericGameEventVariant.LootSecured);

    /// <summary>Tells what all loot that has been secured is worth together.</summary>
    public static Signal WorthSecured { get; } =
        LootSecured.Counting(MetaDataType.TotalLootSecuredAmount, GameEventCountMethod.ExactValue);
    public static Signal Masked { get; } = new Signal(GenericGameEventVariant.MaskUp).With(MetaDataType.MaskUp, 1);

    private MetaDataType Output { get; init; }
    private GameEventCountMethod Method { get; init; }

    public static Signal Entered(int number) => Numbered(GenericGameEventVariant.EnteredLocation, number);

    public static Signal Entered(MetaDataLocation place) =>
        new Signal(GenericGameEventVariant.EnteredLocation).With(MetaDataType.Location, (int)place);

    public static Signal DoorOpened(int number) => Numbered(GenericGameEventVariant.DoorOpened, number);

    public static Signal Interacted(int number) => Numbered(GenericGameEventVariant.Interacted, number);

    public static Signal Numbered(GenericGameEventVariant variant, int number) =>
        new Signal(variant).With(MetaDataType.Specialization, number);

    public Signal With(MetaDataType type, int value, MetaDataComparison comparison = MetaDataComparison.Equal) =>
        this with
        {
            Constraints = [.. Constraints, new(type, comparison, value)],
        };

    /// <summary>Counts a value that the events carry, instead of the events.</summary>
    public Signal Counting(MetaDataType output, GameEventCountMethod method = GameEventCountMethod.Add) =>
        this with
        {
            Output = output,
            Method = method,
        };

    public GenericGameEventTracker Tracker() =>
        new(Variant, new MetaDataConstraintsBlueprint(Constraints), Output, Method);

    public override string ToString() =>
        Constraints is []
            ? $"{Variant}"
            : $"{Variant} ({string.Join(", ", Constraints.Select(each => $"{each.MetaDataType} {each.Comparison} {each.ComparisonValue}"))})";
}
