/*
 * Extends TestMatch with what the AI tests need to arrange a scene: placing players, spawning
 * characters, giving an officer a fixed mind and opening doors. Everything acts on the host's copy
 * of the match, so a test has to step or pass time afterwards to see what follows.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Ai;

/// <summary>Short cuts through the tutorial, on the authority.</summary>
internal static class Yard
{
    public static readonly Vector3 InTheOpen = new(6.5f, 0.2f, 16.9f);

    extension(TestMatch match)
    {
        public void Put(MatchPlayer player, Vector3 place) =>
            match.Host.Sees(player).Require<CharacterMovement>()._kcc.SetPosition(place);

        /// <summary>A constable who stands there and has nothing else in mind.</summary>
        public AiAgent Think(Vector3 place, Node mind)
        {
            var officer = match.Spawn("Constable", place);
            // The template's own tree is replaced once the officer has been spawned, so the given
            // node alone decides what he does.
            officer.SceneObject.Require<BehaviourTreeOwner>().Switch(BehaviourTree.Of("Test", mind));
            return officer;
        }

        public AiAgent Spawn(string character, Vector3 place)
        {
            var template = match.Host.Application.Content.Load<NetworkObject>($"Characters/{character}").Value;
            var spawned = match.Host.Runner.Spawn(template, place, beforeSpawned: SpawningUtils.Initialise)!;
            return spawned.SceneObject.Require<AiAgent>();
        }

        // Single throws when no door or more than one bears the name, so a misspelt name fails
        // here and not later in the test.
        public void Open(string door) =>
            match.Host.All<Door>().Single(each => each.Name == door).SceneObject.Require<TriggerBehaviour>().Trigger();
    }
}
