using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Abilities;

internal static class Kits
{
    /// <summary>Gives a player's hero, on the authority, another heister's ability and another throwable.</summary>
    public static MatchPlayer Carry(this TestMatch match, MatchPlayer player, string heister, string throwable)
    {
        var preset = new NPCLoadoutPreset
        {
            Character = heister,
            PrimaryFirearm = "Drover",
            SecondaryFirearm = "Clerk",
            BodyArmour = "NoArmour",
            Throwable = throwable,
        };
        match.Host.Do(() =>
        {
            var blueprint = preset.LoadoutModel.ToLoadoutBlueprint(match.Host.Scope.Resolve<AssetLookup>());
            match.Host.Sees(player).Require<Loadout>().SetLoadoutBlueprint(blueprint);
            return true;
        });
        match.Pass(0.5f);
        return player;
    }

    public static void Place(this TestMatch match, MatchPlayer player, Vector3 feet)
    {
        match.Host.Do(() =>
        {
            match.Host.Sees(player).Require<NetworkCharacter>().Controller.SetPosition(feet);
            return true;
        });
        match.Pass(0.6f);
    }
}
