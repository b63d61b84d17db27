using Engine.Async;
using Engine.Content;
using Engine.Input;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>The living bank behind the main menu, which the player can also walk through.</summary>
public sealed class BankTour : Component
{
    [Serialized]
    internal SceneObject _level = null!;

    [Serialized]
    internal VirtualCamera _menuCamera = null!;

    [Serialized]
    internal SceneObject _crew = null!;

    [Serialized]
    internal Visitor _visitor = null!;

    public Visitor Visitor => _visitor;

    /// <summary>Hands the player a firearm on the street, and ends when he asks for the menu.</summary>
    public async Task WalkAsync(CancellationToken cancellation = default)
    {
        var application = Application;
        var leave = application.Controls[InputActionId.Action.Settings];
        SetWalking(true);
        try
        {
            await Frame.Until(() => IsDestroyed || leave.WasPressed, cancellation);
        }
        finally
        {
            application.Input.Mouse.IsLocked = false;
            if (!IsDestroyed)
            {
                SetWalking(false);
            }
        }
    }

    protected override void Awake() => _level.Instantiate(SceneObject);

    private void SetWalking(bool isWalking)
    {
        _menuCamera.Enabled = _crew.IsActive = !isWalking;
        _visitor.SceneObject.IsActive = Application.Input.Mouse.IsLocked = isWalking;
    }
}
