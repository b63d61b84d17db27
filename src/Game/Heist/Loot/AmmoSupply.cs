using Engine.Content;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>The rounds that a crew has brought along: whoever of its team is there fills up both his firearms.</summary>
public sealed class AmmoSupply : Component
{
    /// <summary>More than any firearm's reserve.</summary>
    private const int Plenty = 10_000;

    [AutoGet]
    internal StaticTeamOwner _staticTeamOwner = null!;

    protected override void OnTriggerEnter(Collider other) => FillUp(other);

    /// <summary>Whoever defends the place would run out beside his own supply.</summary>
    protected override void OnTriggerStay(Collider other) => FillUp(other);

    private void FillUp(Collider other)
    {
        if (
            other.SceneObject.GetInParents<Loadout>() is { } loadout
            && loadout.HasValidObject()
            && loadout.HasStateAuthority
            && loadout.SceneObject.Get<TeamOwner>()?.Team == _staticTeamOwner.NetworkTeam
        )
        {
            loadout.RestoreOrRemoveAmmo(Plenty);
        }
    }
}
