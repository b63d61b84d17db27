using Content.Animations;
using Content.Baking;
using Content.Heist;
using Content.Rigs;
using Content.Stats;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Content.Simulation;

[Package("Characters")]
internal static class Heroes
{
    /// <summary>A member of the crew, for a player or a bot.</summary>
    public static Entry<NetworkObject> Hero { get; } = new(() => Build().Require<NetworkObject>());

    private static SceneObject Build()
    {
        var hero = CharacterBody.Build("Hero");
        hero.Add(new PlayerCharacterInput { _aimFireCancelEnabled = true });
        hero.Add<Loadout>();
        Combat.Arm(hero);
        hero.Add<BodyArmour>();
        Equipment.AddTo(hero);
        hero.Add(
            new Interactor
            {
                _maxInteractionDistance = 1.8f,
                _additionalLookDistance = 0.6f,
                _throttlePeriod = 0.05f,
            }
        );
        hero.AddPockets();
        hero.Add(
            new CasingMode
            {
                _concealmentStatsModifiers = Stances.Unsuspected.Value,
                _maskEquipViewSelector = Masking.Looks,
                _maskUpEventInvoker = hero.Add(
                    new GenericGameEventInvoker { _genericGameEventVariant = GenericGameEventVariant.MaskUp }
                ),
            }
        );
        hero.Add<TeamMember>();
        hero.Add<PlayFabDataBehaviour>();
        CharacterEvents.AddTo(hero);
        hero.Add<LocalPlayerComponents>();
        hero.Add<AnimOverridesConfig>();
        hero.Add<Respawner>();
        Minds.AddTo(hero);
        hero.Add<StealthIndicator>();
        CharacterViews.AddTo(hero);
        return hero;
    }
}
