using Engine.Content;

namespace Engine.Animation;

/// <summary>Motions placed along a line or over a plane, and mixed by where a parameter stands among them.</summary>
public sealed class Blend : Motion
{
    [Serialized]
    internal BlendShape _shape = null!;

    [Serialized]
    internal Motion[] _motions = [];

    [Serialized]
    internal string _parameterX = "";

    [Serialized]
    internal string _parameterY = "";

    public Blend() { }

    /// <summary>One motion for each point of the shape. The parameters' names are for an <see cref="Animator"/>.</summary>
    public Blend(BlendShape shape, IEnumerable<Motion> motions, string parameterX = "", string parameterY = "") =>
        (Name, _shape, _motions, _parameterX, _parameterY) = (shape.Name, shape, [.. motions], parameterX, parameterY);

    public override AnimationState CreateState() =>
        new BlendState(_shape, _motions.Select(motion => motion.CreateState())) { Names = (_parameterX, _parameterY) };
}
