using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Support;

public sealed partial class MatchPlayer
{
    /// <summary>Living and dead, as this game has them.</summary>
    public List<HitPoints> Officers =>
        All<HitPoints>().FindAll(each => each.SceneObject.Get<NpcSetPieceInitializer>() is { Type: NpcType.Swat });

    /// <summary>Stands where he is, and fires short bursts at whoever shows himself, until so many lie dead.</summary>
    public MatchPlayer ShootOfficers(int count)
    {
        // The dead are cleared away after a while.
        var fallen = new HashSet<NetworkId>();
        _match.Until(
            () =>
            {
                fallen.UnionWith(Officers.Where(each => each.TimeOfDeath >= 0).Select(each => each.Object.Id));
                if (FindMark() is { } mark && Hands.TurnTowards(Hero, mark) < 2)
                {
                    Hold(InputActionId.Action.Fire, 0.15f);
                    _match.Pass(0.25f);
                }

                return fallen.Count >= count;
            },
            seconds: 90
        );
        return this;
    }

    /// <summary>An officer's chest, or the head of one who stands behind something.</summary>
    internal Vector3? FindMark()
    {
        Hero.Require<CharacterStance>().GetCameraRay(default, Vector3.UnitZ, out var eye, out _);
        foreach (var height in (float[])[ChestHeight, 1.62f])
        {
            foreach (var officer in Officers.Where(each => each.TimeOfDeath < 0))
            {
                var mark = officer.Transform.Position + new Vector3(0, height, 0);
                if (!Application.Physics.Linecast(eye, mark, LayerMaskCache.LineOfSightRaycastLayerMask))
                {
                    return mark;
                }
            }
        }

        return null;
    }
}
