/*
 * Translates three callbacks of a character, for kills, firearm swaps and casts, into generic game
 * events, each through its own authored invoker. It also provides the Kills metadata that a
 * MetaDataRoot can add to those events.
 */
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Tells a character's team of his kills, of his changes of firearm and of what he casts.</summary>
public sealed class CharacterGameEvents
    : Component,
        IKillsEventInvoker,
        IFollowLoadout,
        IAbilityCastInvoker,
        IProvideMetaData
{
    [Serialized]
    internal GenericGameEventInvoker _killsEventInvoker = null!;

    [Serialized]
    internal GenericGameEventInvoker _weaponSwapEventInvoker = null!;

    [Serialized]
    internal GenericGameEventInvoker _abilityCastEventInvoker = null!;

    /// <summary>
    /// Each event stands for one kill, so a tracker that adds up Kills grows by 1 per event. Add
    /// throws on a duplicate key, so no other provider under the same root may supply Kills.
    /// </summary>
    public void GetMetaDataFuncs(Dictionary<MetaDataType, Func<int>> funcs) => funcs.Add(MetaDataType.Kills, () => 1);

    void IKillsEventInvoker.InvokeKill() => _killsEventInvoker.BuildAndPublish();

    void IFollowLoadout.OnFirearmSwapped() => _weaponSwapEventInvoker.BuildAndPublish();

    void IAbilityCastInvoker.InvokeCast() => _abilityCastEventInvoker.BuildAndPublish();
}
