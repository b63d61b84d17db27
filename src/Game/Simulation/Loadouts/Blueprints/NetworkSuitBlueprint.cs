/*
 * Reduces a suit blueprint to one serializable asset id and back, both by way of an AssetLookup.
 */
using MessagePack;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

[MessagePackObject]
public readonly record struct NetworkSuitBlueprint([property: Key(0)] NetworkAssetId SuitId)
{
    [IgnoreMember]
    public bool IsValid => SuitId.IsValid;

    /// <summary>
    /// An asset that the lookup does not know gives an id that is not valid; check IsValid before
    /// ToSuitBlueprint.
    /// </summary>
    public static NetworkSuitBlueprint FromSuitBlueprint(SuitLoadoutBlueprint blueprint, AssetLookup lookup) =>
        new(lookup.IdOrNone(blueprint.SuitAssets));

    public SuitLoadoutBlueprint ToSuitBlueprint(AssetLookup lookup) =>
        new(lookup.GetAssetReference<SuitAssets>(SuitId));

    public override int GetHashCode() => SuitId.Value;

    public override string ToString() => ToString(0);

    public string ToString(int padding) => NetworkBlueprints.Lines(padding, $"SuitId: {SuitId}");
}
