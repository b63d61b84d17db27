/*
 * Records the order of a component's life cycle callbacks in a list that several witnesses can
 * share, told apart by their prefix. The overrides all go through Note, which also runs the trap.
 */
using Engine.Scenes;

namespace Engine.Tests;

/// <summary>Writes down every callback that it gets, and can be told to do something in one.</summary>
internal class Witness(List<string> story, string prefix = "") : Component
{
    public (string Callback, Action Deed)? Trap { get; set; }

    public new void PauseUpdates() => base.PauseUpdates();

    public new void ResumeUpdates() => base.ResumeUpdates();

    protected override void Awake() => Note("awake");

    protected override void OnEnable() => Note("enable");

    protected override void Start() => Note("start");

    protected override void Update() => Note("update");

    protected override void LateUpdate() => Note("late");

    protected override void OnDisable() => Note("disable");

    protected override void OnDestroy() => Note("destroy");

    private void Note(string callback)
    {
        // Written before the deed runs, so callbacks that the deed sets off come later in the
        // story. The trap stays set and springs at each matching callback.
        story.Add(prefix + callback);
        if (Trap?.Callback == callback)
        {
            Trap.Value.Deed();
        }
    }
}
