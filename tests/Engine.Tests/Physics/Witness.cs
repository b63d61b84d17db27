/*
 * Records trigger and collision callbacks as short words in the order they arrive, so that a test
 * can compare the whole course of events. Collisions are kept as objects too, since their words
 * carry no details.
 */
using Engine.Physics;
using Engine.Scenes;

namespace Engine.Tests.Physics;

/// <summary>Writes down what physics tells it.</summary>
internal sealed class Witness : Component
{
    public List<string> Heard { get; } = [];
    public List<Collision> Impacts { get; } = [];
    public Action<Collider>? Entered { get; set; }

    protected override void OnTriggerEnter(Collider other)
    {
        Heard.Add($"enter {other.SceneObject.Path}");
        // Runs after the path is written down, because the action may destroy the collider's
        // object.
        Entered?.Invoke(other);
    }

    protected override void OnTriggerStay(Collider other) => Heard.Add("stay");

    protected override void OnTriggerExit(Collider other) => Heard.Add("exit");

    protected override void OnCollisionEnter(Collision collision)
    {
        Impacts.Add(collision);
        Heard.Add("touch");
    }

    protected override void OnCollisionStay(Collision collision) => Heard.Add("push");

    protected override void OnCollisionExit(Collision collision) => Heard.Add("part");
}
