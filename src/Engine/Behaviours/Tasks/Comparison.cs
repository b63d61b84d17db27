/*
 * Succeeds when the parameter's current value, constant or variable, equals the stored one by
 * default equality; two nulls match.
 */
using Engine.Content;

namespace Engine.Behaviours;

internal sealed class Comparison<T> : ConditionTask<BehaviourTreeOwner>
{
    [Serialized]
    internal Parameter<T> _variable = new();

    [Serialized]
    internal T? _value;

    public override string Label => $"{_variable} Is {_value}";

    protected override bool Check() => EqualityComparer<T?>.Default.Equals(_variable.Value, _value);
}
