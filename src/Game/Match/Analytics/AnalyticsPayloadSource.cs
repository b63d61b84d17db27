/*
 * Gathers the state of one object into a Payload when an event asks for it. GetPayload reads the
 * components found beside it at that moment, and each one that is absent gives null, or 0 for the
 * team. The explicit interface method returns the same payload boxed, for callers that do not know
 * its type.
 */
using Engine.Content;
using Engine.Scenes;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Describes its object, a character or something to be used, in analytics events. What it lacks is left out.</summary>
public sealed class AnalyticsPayloadSource : Component, IAnalyticsPayloadSource
{
    [AutoGet]
    internal PlayFabDataBehaviour? _playFabDataBehaviour;

    [AutoGet]
    internal HitPoints? _hitPoints;

    [AutoGet]
    internal Loadout? _loadout;

    [AutoGet]
    internal LootInventory? _lootInventory;

    [AutoGet]
    internal TeamOwner? _teamOwner;

    /// <summary>
    /// Set in Awake, and empty in a payload taken before that.
    /// </summary>
    private string _prefabName = "";

    public Payload GetPayload() =>
        new(
            _prefabName,
            _playFabDataBehaviour?.EntityId,
            Transform.Position,
            _hitPoints?.GetPayload(),
            _loadout?.GetPayload(),
            _lootInventory?.GetLootInventoryPayload(),
            _teamOwner?.Team.Id ?? 0
        );

    object IAnalyticsPayloadSource.GetPayload() => GetPayload();

    protected override void Awake() => _prefabName = this.CleanName();

    /// <param name="PlayFabId">The player's title account; empty for a bot.</param>
    public record struct Payload(
        string PrefabName,
        string? PlayFabId,
        Vector3 Position,
        HitPoints.Payload? Hitpoints,
        Loadout.Payload? Loadout,
        LootInventory.Payload? LootInventory,
        int TeamId
    )
    {
        /// <summary>
        /// The attribute makes Json.NET write this field, which it would skip as private. Payload
        /// is a struct, so SetAdditionalPayload must be called on the very variable that is sent; a
        /// copy made earlier does not get the addition.
        /// </summary>
        [JsonProperty("AdditionalPayload")]
        private object? _additionalPayload;

        /// <summary>Adds what one event tells besides.</summary>
        public void SetAdditionalPayload<T>(T payload)
            where T : struct => _additionalPayload = payload;
    }
}
