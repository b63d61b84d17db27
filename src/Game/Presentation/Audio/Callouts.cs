using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Has a character tell the others what his hands are at: he reloads, has nothing left to load, or fills his bag.</summary>
public sealed class Callouts : SimulationBehaviour
{
    private const float SecondsBetweenReloads = 14;
    private const float SecondsBetweenOthers = 25;

    [AutoGet]
    internal VoicePlayer _voicePlayer = null!;

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal IFirearmSupply _supply = null!;

    [AutoGet]
    internal LootInventory? _lootInventory;

    private bool _isReloading;
    private bool _isOut;
    private int _carried;

    /// <summary>His rounds have not been handed to him yet.</summary>
    protected override void Spawned() => (_isReloading, _isOut, _carried) = (false, true, 0);

    protected override void Tick()
    {
        if (!HasStateAuthority)
        {
            return;
        }

        var isReloading = _characterStateMachine.CurrentState == CharacterState.Reloading;
        var isOut = _supply.EquippedFirearmId is null ? _isOut : _supply.IsCompletelyOutOfAmmo();
        var carried = _lootInventory?.CurrentEncumbrance ?? 0;
        if (isReloading && !_isReloading)
        {
            _voicePlayer.PlaySound(VoiceLines.Reloading, playByChance: true, SecondsBetweenReloads);
        }

        if (isOut && !_isOut)
        {
            _voicePlayer.PlaySound(VoiceLines.OutOfAmmunition, playByChance: false, SecondsBetweenOthers);
        }

        if (carried > _carried)
        {
            _voicePlayer.PlaySound(VoiceLines.Loot, playByChance: true, SecondsBetweenOthers);
        }

        (_isReloading, _isOut, _carried) = (isReloading, isOut, carried);
    }
}
