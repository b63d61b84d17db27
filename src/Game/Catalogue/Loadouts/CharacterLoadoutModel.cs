using System.Reactive.Linq;
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

[JsonObject(MemberSerialization.OptIn)]
public sealed class CharacterLoadoutModel
{
    [JsonProperty("Id")]
    public ReactiveProperty<ShortId> CharacterId { get; } = new();

    [JsonProperty]
    public ReactiveProperty<ShortId> SkinId { get; } = new();

    /// <summary>One bit for each skill of the character's flattened tree.</summary>
    [JsonProperty]
    public ReactiveBitArray Skills { get; private set; } = new(1);

    [JsonProperty]
    public ReactiveBitArray AcedSkills { get; private set; } = new(1);

    /// <summary>Takes over the other's choices. From then on both share one set of skills.</summary>
    public void Copy(CharacterLoadoutModel source)
    {
        CharacterId.Value = source.CharacterId.Value;
        SkinId.Value = source.SkinId.Value;
        (Skills, AcedSkills) = (source.Skills, source.AcedSkills);
    }

    public CharacterLoadoutBlueprint ToCharacterLoadoutBlueprint(AssetLookup lookup) =>
        ToBlueprint(CharacterId.Value, SkinId.Value, lookup);

    /// <summary>Waits for an id and a skin in pairs, so that none is shown in the skin of another.</summary>
    public IObservable<CharacterLoadoutBlueprint> ToReactiveCharacterLoadoutBlueprint(AssetLookup lookup) =>
        CharacterId
            .Where(id => id.IsValid)
            .Zip(SkinId.Where(skin => skin.IsValid), (id, skin) => ToBlueprint(id, skin, lookup));

    private CharacterLoadoutBlueprint ToBlueprint(ShortId id, ShortId skin, AssetLookup lookup) =>
        new(
            lookup.GetAssetReference<CharacterAssets>(id),
            lookup.GetAssetReference<CharacterSkin>(skin),
            Skills.GetFirstBlock(),
            AcedSkills.GetFirstBlock()
        );
}
