using Content.Baking;
using Content.Stats;
using Engine.Behaviours;
using Engine.Navigation;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Content;

namespace Content.Simulation;

/// <summary>What lets the computer play a character, and lets others that it plays take him for a target.</summary>
[Package("Characters")]
internal static class Minds
{
    public static Entry<AiConfigAsset> Unhurried { get; } =
        new(() =>
            new()
            {
                AiConfig = new()
                {
                    MaxEngagementRange = 30,
                    TimeToShootAfterSpotting = 0.9f,
                    TimeToShootAfterBeingShot = 0.5f,
                },
            }
        );

    /// <summary>For those who open fire from across a street.</summary>
    public static Entry<AiConfigAsset> MiddleRange { get; } =
        new(() => new() { AiConfig = Unhurried.Value.AiConfig with { MaxEngagementRange = 45 } });

    /// <summary>For those to whom nobody in sight is too far away.</summary>
    public static Entry<AiConfigAsset> LongRange { get; } =
        new(() => new() { AiConfig = Unhurried.Value.AiConfig with { MaxEngagementRange = 60 } });

    public static Entry<AiFirearmConfigAsset> Bursts { get; } =
        new(() =>
            new()
            {
                FirearmConfigs =
                [
                    new(FirearmSheets.All["Tinker"].Value, BulletsPerShortBurst: 3, BulletsPerLongBurst: 4),
                    new(FirearmSheets.All["Drover"].Value, BulletsPerShortBurst: 2, BulletsPerLongBurst: 3),
                    new(FirearmSheets.All["Drayman"].Value, BulletsPerShortBurst: 6, BulletsPerLongBurst: 10),
                ],
            }
        );

    /// <summary>For an armed body. Without a tree he only stands there.</summary>
    /// <param name="aimSpring">How hard it is to shake off his aim by running. It is what decides how deadly he is.</param>
    /// <param name="eyes">A fighter's if there are none.</param>
    /// <param name="manner"><see cref="Unhurried"/> if there is none.</param>
    public static void AddTo(
        SceneObject body,
        BehaviourTree? tree = null,
        float aimSpring = 500,
        Senses.Eyes? eyes = null,
        AiConfigAsset? manner = null
    )
    {
        body.Add(new BehaviourTreeOwner { _tree = tree });
        body.Add(new AiAgent { AiConfigAsset = manner ?? Unhurried.Value, _aimDirectionSpringStrength = aimSpring });
        body.Add<TeamAiAgent>();
        body.Add<Seeker>();
        body.Add(new Funnel2Modifier { _shrinkStep = 0.3f });
        body.Add(new AiMovementController { _nextWaypointDistance = 0.5f, _lookAheadDistance = 0.8f });

        // It pulls in every tick, and the spring gives back only a tenth in each: more would drag a burst into the ground.
        body.Add(new AiShootingController { _aiFirearmConfigAsset = Bursts.Value, _recoilCompensationFactor = 0.08f });
        body.Add<CharacterStateChangeRequestProcessor>();

        // He runs past nobody to get behind something, and not through half of the house.
        body.Add(
            new CoverFinder
            {
                _filterSettings = new() { MaximumDistanceToCover = 14 },
                _scoreSettings = new() { PassEnemyPenaltyMultiplier = -20 },
            }
        );
        body.Add<JumpLinkTraverser>();
        body.Add<DoorLinkTraverser>();
        body.Add<LinkTraverserKCCProcessor>();
        body.Add<AnimPlayerLinkTraverser>();
        Senses.AddTo(body, eyes ?? Senses.Eyes.Fighter);
        AddDangerSense(body);
    }

    /// <summary>For grenades and the like.</summary>
    private static void AddDangerSense(SceneObject body)
    {
        var sense = body.AddChild("Danger");
        sense.Layer = GameLayers.ProjectilesTrigger;
        sense.Add(new SphereCollider { Radius = 4.5f, IsTrigger = true });
        sense.Add<DamageDealerProxiesDetector>();
    }
}
