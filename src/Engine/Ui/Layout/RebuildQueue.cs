using Engine.Diagnostics;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Those who wait for the canvas update. However often one is added, it is called once for each stage, parents before
/// children. What is added during the update is done in it too.
/// </summary>
public sealed class RebuildQueue
{
    /// <summary>Layouts that keep changing each other go on in the next frame instead of freezing this one.</summary>
    private const int MostRounds = 8;

    private readonly EngineLog _log;
    private readonly HashSet<ICanvasElement> _waiting = new(ReferenceEqualityComparer.Instance);
    private readonly List<(int Depth, int Arrival, ICanvasElement Element)> _round = [];
    private bool _isRunning;

    internal RebuildQueue(EngineLog log) => _log = log;

    public void Add(ICanvasElement element) => _waiting.Add(element);

    public void Remove(ICanvasElement element) => _waiting.Remove(element);

    internal void Run()
    {
        if (_isRunning)
        {
            return;
        }

        _isRunning = true;
        for (var round = 0; round < MostRounds && _waiting.Count > 0; round++)
        {
            RunRound();
        }

        _isRunning = false;
    }

    private static int DepthOf(SceneObject sceneObject) => sceneObject.Parent is { } parent ? DepthOf(parent) + 1 : 0;

    private void RunRound()
    {
        foreach (var element in _waiting)
        {
            _round.Add((DepthOf(element.Transform.SceneObject), _round.Count, element));
        }

        _waiting.Clear();
        _round.Sort(static (left, right) => (left.Depth, left.Arrival).CompareTo((right.Depth, right.Arrival)));
        for (var stage = CanvasStage.PreLayout; stage <= CanvasStage.PostLayout; stage++)
        {
            foreach (var (_, _, element) in _round)
            {
                Rebuild(element, stage);
            }
        }

        _round.Clear();
    }

    private void Rebuild(ICanvasElement element, CanvasStage stage)
    {
        try
        {
            if (!element.IsDestroyed)
            {
                element.Rebuild(stage);
            }
        }
        catch (Exception exception)
        {
            _log.Exception(exception, element as EngineObject);
        }
    }
}
