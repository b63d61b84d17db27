/*
 * Places its object a set height above one person on each tick. It keeps to that person until his
 * network object stops being valid, then picks whoever is nearest to where the object is now.
 */
using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Keeps its object over the person whom it stood nearest to at first, wherever he flees.</summary>
public sealed class FollowPerson : SimulationBehaviour
{
    private readonly List<NPCTieDown> _people = [];
    private NPCTieDown? _followed;

    [Serialized]
    internal float _height = 1.1f;

    protected override void Tick()
    {
        if (_followed?.HasValidObject() != true)
        {
            _people.Clear();
            // With nobody to choose from this gives null: the object stays put and the next tick
            // searches again.
            _followed = Runner
                .GetAllBehaviours(_people)
                .MinBy(person => Vector3.DistanceSquared(person.Transform.Position, Transform.Position));
        }

        if (_followed is { Transform.Position: var position })
        {
            Transform.Position = position + new Vector3(0, _height, 0);
        }
    }
}
