using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using Engine.Content;
using Engine.Content.Serialization;

namespace Engine.Behaviours;

/// <summary>
/// One step of a behaviour tree. Its <c>[Serialized]</c> fields are its settings; all others are the state of one
/// character. A node that throws is logged and has failed.
/// </summary>
[Serialized]
public abstract class Node
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> ParameterFields = new();

    /// <summary>What its last execution gave.</summary>
    public Status Status { get; private set; } = Status.Resting;

    /// <summary>How it reads in a description of the tree.</summary>
    public virtual string Label => $"{GetType().Name.Split('`')[0]} {string.Join(", ", Parameters)}".TrimEnd();

    protected BehaviourTreeOwner Owner { get; private set; } = null!;

    private protected virtual ReadOnlySpan<Node> Children => [];

    private IEnumerable<Parameter> Parameters =>
        ParameterFields
            .GetOrAdd(
                GetType(),
                static type =>
                    [.. FieldLayout.AllFields(type).Where(each => each.FieldType.IsAssignableTo(typeof(Parameter)))]
            )
            .Select(each => each.GetValue(this))
            .OfType<Parameter>();

    public Status Execute()
    {
        try
        {
            return Status = OnExecute();
        }
        catch (Exception exception)
        {
            Report(exception);
            Status = Status.Running;
            Reset();
            return Status = Status.Failure;
        }
    }

    /// <summary>Leaves this branch: what runs in it is interrupted, and it will begin from its start.</summary>
    public void Reset()
    {
        if (Status == Status.Resting)
        {
            return;
        }

        Status = Status.Resting;
        foreach (var child in Children)
        {
            child.Reset();
        }

        try
        {
            OnReset();
        }
        catch (Exception exception)
        {
            Report(exception);
        }
    }

    internal virtual void Attach(BehaviourTreeOwner owner)
    {
        Owner = owner;
        foreach (var parameter in Parameters)
        {
            parameter.Bind(owner.Blackboard);
        }

        foreach (var child in Children)
        {
            child.Attach(owner);
        }
    }

    internal virtual void SetPaused(bool isPaused)
    {
        foreach (var child in Children)
        {
            child.SetPaused(isPaused);
        }
    }

    internal StringBuilder Describe(StringBuilder text, int depth)
    {
        text.Append(' ', 2 * depth).Append(Label).AppendLine(Status == Status.Resting ? "" : $": {Status}");
        foreach (var child in Children)
        {
            child.Describe(text, depth + 1);
        }

        return text;
    }

    /// <summary>While it runs, <see cref="Status"/> is still that of the execution before.</summary>
    protected abstract Status OnExecute();

    protected virtual void OnReset() { }

    private void Report(Exception exception) => Owner.Application.Log.Exception(exception, Owner);
}
