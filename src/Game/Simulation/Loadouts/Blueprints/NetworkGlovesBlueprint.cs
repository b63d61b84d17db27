/*
 * Packs a glove blueprint into one networked asset id and turns it back through an AssetLookup;
 * only a valid id can be turned back.
 */
using MessagePack;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

[MessagePackObject]
public readonly record struct NetworkGlovesBlueprint([property: Key(0)] NetworkAssetId GloveId)
{
    [IgnoreMember]
    public bool IsValid => GloveId.IsValid;

    public static NetworkGlovesBlueprint FromGloveBlueprint(GloveLoadoutBlueprint blueprint, AssetLookup lookup) =>
        new(lookup.IdOrNone(blueprint.GloveAssets));

    public GloveLoadoutBlueprint ToGloveBlueprint(AssetLookup lookup) =>
        new(lookup.GetAssetReference<GloveAssets>(GloveId));

    /// <summary>
    /// The id is the record's sole value, so equal records hash alike.
    /// </summary>
    public override int GetHashCode() => GloveId.Value;

    public override string ToString() => ToString(0);

    public string ToString(int padding) => NetworkBlueprints.Lines(padding, $"GloveId: {GloveId}");
}
