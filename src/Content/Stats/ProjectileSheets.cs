using Content.Baking;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using static Content.Stats.Change<RadazUvodarIderezi.Scripts.Simulation.Stats.ProjectileStats>;

namespace Content.Stats;

[Package("Stats")]
internal static class ProjectileSheets
{
    public static Entry<ProjectileConfig> CobbleKnife { get; } =
        new(
            () =>
                new()
                {
                    ProjectileStats = new()
                    {
                        Damage = 230,
                        Penetration = 0,
                        HeadshotMultiplier = 1.5f,
                    },
                    LevelStats = ByLevel(level => level % 2 == 1 ? Share(0.03f, nameof(ProjectileStats.Damage)) : null),
                },
            "CobbleKnifeBlade"
        );
}
