using System.Reflection;

namespace Engine.Net;

/// <summary>A type of behaviour: its place in the order, and which callbacks it has, so that it pays for no others.</summary>
internal sealed class BehaviourKind(Type type)
{
    public int Rank { get; set; }
    public bool Ticks { get; } = Overrides(type, SimulationBehaviour.Step.Tick);
    public bool Publishes { get; } = Overrides(type, SimulationBehaviour.Step.PublishOutputs);
    public bool Renders { get; } = Overrides(type, SimulationBehaviour.Step.Render);

    private static bool Overrides(Type type, SimulationBehaviour.Step step) =>
        type.GetMethod(step.ToString(), BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)?.DeclaringType
        != typeof(SimulationBehaviour);
}
