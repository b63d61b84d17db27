using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>One value for each way in which a character is seen. Any of them may be empty.</summary>
public readonly struct ViewSelector<TView>(TView? firstPersonView, TView? thirdPersonView, TView? ragdollView)
{
    [Serialized]
    internal readonly TView? _firstPersonView = firstPersonView;

    [Serialized]
    internal readonly TView? _thirdPersonView = thirdPersonView;

    [Serialized]
    internal readonly TView? _ragdollView = ragdollView;

    public TView? GetView(ViewContext viewContext) =>
        viewContext switch
        {
            ViewContext.FirstPersonView => _firstPersonView,
            ViewContext.ThirdPersonView => _thirdPersonView,
            ViewContext.Ragdoll => _ragdollView,
            _ => throw new ArgumentOutOfRangeException(nameof(viewContext), viewContext, null),
        };
}
