using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Tells a character's team of his kills and of his changes of firearm.</summary>
public sealed class CharacterGameEvents : Component, IKillsEventInvoker, IFollowLoadout, IProvideMetaData
{
    [Serialized]
    internal GenericGameEventInvoker _killsEventInvoker = null!;

    [Serialized]
    internal GenericGameEventInvoker _weaponSwapEventInvoker = null!;

    public void GetMetaDataFuncs(Dictionary<MetaDataType, Func<int>> funcs) => funcs.Add(MetaDataType.Kills, () => 1);

    void IKillsEventInvoker.InvokeKill() => _killsEventInvoker.BuildAndPublish();

    void IFollowLoadout.OnFirearmSwapped() => _weaponSwapEventInvoker.BuildAndPublish();
}
