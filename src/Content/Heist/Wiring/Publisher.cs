using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>Sends events of one variant to the teams that can hear it.</summary>
/// <param name="Teams">Null for a hero, who may be in any.</param>
internal sealed record Publisher(
    GenericGameEventVariant Variant,
    int[]? Teams,
    Dictionary<MetaDataType, Func<int>> MetaData
)
{
    public bool IsHeardBy(int? team) => Teams is null || (team is { } id ? Teams.Contains(id) : Teams is not []);

    public bool CanSend(Signal signal) => signal.Variant == Variant && signal.Constraints.All(CanMeet);

    /// <summary>A stash hands the kind of loot over by itself, with no provider.</summary>
    public bool Carries(MetaDataType type) =>
        type == MetaDataType.None
        || MetaData.ContainsKey(type)
        || (Variant, type) is (GenericGameEventVariant.LootSecured, MetaDataType.LootItemType);

    /// <summary>Only what is fixed when authoring can be compared here.</summary>
    private bool CanMeet(MetaDataIntConstraintBlueprint constraint) =>
        Carries(constraint.MetaDataType)
        && (
            constraint.MetaDataType
                is not (MetaDataType.Specialization or MetaDataType.Location or MetaDataType.InteractableType)
            || MetaDataConstraints.Holds(
                MetaData[constraint.MetaDataType](),
                constraint.Comparison,
                constraint.ComparisonValue
            )
        );
}
