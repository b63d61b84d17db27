using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Support;

public sealed partial class MatchPlayer
{
    /// <summary>Living and dead, as this game has them.</summary>
    public List<HitPoints> Officers => All<Lookout>().ConvertAll(each => each.SceneObject.Require<HitPoints>());

    /// <summary>Stands where he is, and fires short bursts at whoever shows himself, until so many lie dead.</summary>
    public MatchPlayer ShootOfficers(int count)
    {
        _match.Until(
            () =>
            {
                if (Officers.Find(IsTarget) is { } officer && Hands.TurnTowards(Hero, ChestOf(officer)) < 3)
                {
                    Hold(InputActionId.Action.Fire, 0.15f);
                    _match.Pass(0.25f);
                }

                return Officers.Count(each => each.TimeOfDeath >= 0) >= count;
            },
            seconds: 90
        );
        return this;

        bool IsTarget(HitPoints officer)
        {
            Hero.Require<CharacterStance>().GetCameraRay(default, Vector3.UnitZ, out var eye, out _);
            return officer.TimeOfDeath < 0 && officer.SceneObject.Require<Lookout>().IsClear(eye, ChestOf(officer));
        }

        static Vector3 ChestOf(HitPoints officer) => officer.Transform.Position + new Vector3(0, ChestHeight, 0);
    }
}
