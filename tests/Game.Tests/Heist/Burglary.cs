using Game.Tests.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Game.Tests.Heist;

/// <summary>What a burglar's hands do in any house.</summary>
internal static class Burglary
{
    extension(TestMatch match)
    {
        /// <summary>Looks at it, reads its prompt, and holds the button for a little longer than it takes.</summary>
        public void Use(MatchPlayer player, Vector3 point, string prompt, float seconds)
        {
            // Until the aim has settled, the prompt may be that of something he has looked past.
            player.LookAt(point);
            match.Pass(0.3f);
            player.LookAt(point);
            match.Until(() => player.Game.Screen.ShownTexts.Contains(prompt), seconds: 10);
            player.Hold(InteractUp, seconds + 0.4f);
            match.Pass(0.3f);
        }

        /// <summary>Spares him the way there.</summary>
        public void UseFrom(MatchPlayer player, Vector3 place, Vector3 point, string prompt, float seconds)
        {
            match.Put(player, place);
            match.Pass(0.5f);
            match.Use(player, point, prompt, seconds);
        }

        /// <summary>Sends everybody home but the one of that name who is nearest to a place.</summary>
        public HeistAlertnessIndicator KeepOnly(string who, Vector3 place)
        {
            var people = match.Host.All<HeistAlertnessIndicator>();
            var kept = people
                .Where(one => one.Name.StartsWith(who))
                .MinBy(one => Vector3.DistanceSquared(one.Transform.Position, place))!;
            people.Where(one => one != kept).ToList().ForEach(one => match.Host.Runner.Despawn(one.Object));
            return kept;
        }

        /// <summary>For who wants to meet nobody.</summary>
        public void SendEverybodyHome() =>
            match.Host.All<HeistAlertnessIndicator>().ForEach(one => match.Host.Runner.Despawn(one.Object));
    }
}
