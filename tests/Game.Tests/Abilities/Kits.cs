using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Game.Tests.Abilities;

/// <summary>What the authority does to players before they show what they can do.</summary>
internal static class Kits
{
    /// <summary>The ability of this heister, ready at once, and as many as there may be of this throwable.</summary>
    public static void Equip(
        this TestMatch match,
        MatchPlayer player,
        string heister,
        string throwable,
        string firearm = "Drover"
    )
    {
        var preset = new NPCLoadoutPreset
        {
            Character = heister,
            PrimaryFirearm = firearm,
            SecondaryFirearm = "Clerk",
            BodyArmour = "HarbourVest",
            Throwable = throwable,
        };

        // Whatever he pressed last has to arrive first.
        match.Pass(0.3f);
        match.OnHost(
            player,
            hero =>
            {
                var lookup = match.Host.Scope.Resolve<AssetLookup>();
                hero.Require<Loadout>().SetLoadoutBlueprint(preset.LoadoutModel.ToLoadoutBlueprint(lookup));
                hero.Require<ThrowableAbilityCaster>().Respawn();
            }
        );
        match.Pass(0.5f);
        match.OnHost(player, hero => hero.Require<ClassAbilityCaster>().CooldownEndTime = 0);
        match.Pass(0.2f);
    }

    public static void Place(this TestMatch match, MatchPlayer player, Vector3 feet)
    {
        match.OnHost(player, hero => hero.Require<NetworkCharacter>().Controller.SetPosition(feet));
        match.Pass(0.6f);
    }

    public static void OnHost(this TestMatch match, MatchPlayer player, Action<Engine.Scenes.SceneObject> act) =>
        match.Host.Do(() =>
        {
            act(match.Host.Sees(player));
            return true;
        });
}
