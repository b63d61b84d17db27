/*
 * Gives the presenter tests a game, a canvas and an injection scope, together with a small model
 * and row to bind. A test builds a template with Rect, Button or List and passes it to Show, which
 * finishes it and instantiates a copy through the Scope. Tests must therefore work with what Show
 * returns and not with the template.
 */
using System.Reactive;
using System.Reactive.Disposables;
using System.Reactive.Linq;
using Content.Ui;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Presenters;

/// <summary>A screen with the widgets' services, and a small list to put on it.</summary>
internal sealed class Workbench : IDisposable
{
    /// <summary>
    /// Game is set by its initialiser before this body runs, so the canvas can use it. Through
    /// register a test adds its own services to the scope.
    /// </summary>
    public Workbench(Action<ScopeBuilder>? register = null)
    {
        Screen = new TestCanvas(Game);
        Scope = WidgetScope.Build(configure: register);
    }

    public TestApplication Game { get; } = new();
    public TestCanvas Screen { get; }
    public Scope Scope { get; }

    public static SceneObject Rect(string name) => new(name, new RectTransform().Fill());

    public static SmartButton Button(SceneObject root)
    {
        root.Add<Image>();
        root.Add<Button>();
        return root.Add<SmartButton>();
    }

    /// <summary>A column of rows that are 20 high.</summary>
    public static T List<T>(SceneObject root)
        where T : CollectionPresenter<Bag, BagRow>, new()
    {
        var row = Rect("Row");
        row.Add<Text>();
        row.Add(new LayoutElement { Height = new(Preferred: 20), LayoutPriority = 1 });
        root.Add(new ColumnLayout { Widths = ChildSizing.Expanded });
        // The row is finished here because it is a template of its own; the list around it is
        // finished by Show.
        return root.Add(
            new T { _subPresenterTemplate = Finish(row.Add<BagRow>()), _subPresenterParent = root.Transform }
        );
    }

    /// <summary>
    /// Returns the component it was given, so that it can be used within an expression.
    /// </summary>
    public static T Finish<T>(T template)
        where T : Component
    {
        template.SceneObject.Ensure<SmartInjectionRoot>().SceneObject.FinishEditing();
        return template;
    }

    /// <summary>Puts a copy of the template on the screen, injected.</summary>
    public T Show<T>(T template)
        where T : Component => Scope.Instantiate(Finish(template), Screen.Root);

    public void Dispose()
    {
        Scope.Dispose();
        Game.Dispose();
    }
}

/// <summary>
/// Bags are ordered by Worth alone, so two with different names and the same worth compare as
/// equal. Each change of Worth signals that sorting is due.
/// </summary>
internal sealed class Bag(string name, int worth = 0) : IComparable<Bag>, IHaveSortObservable
{
    public ReactiveProperty<int> Worth { get; } = new(worth);

    public int CompareTo(Bag? other) => Worth.Value.CompareTo(other!.Worth.Value);

    public IObservable<Unit> GetSortRequiredObservable() => Worth.Select(_ => Unit.Default);

    public override string ToString() => name;
}

/// <summary>Fails on the bag with the dye pack.</summary>
internal sealed class BagRow : ComponentPresenter<Bag>
{
    public override IEnumerable<IDisposable> BindInternal(Bag model)
    {
        var text = SceneObject.Require<Text>();
        text.Value = model.ToString();
        // Handed out before the check below, so that whoever enumerates this can still clear the
        // text when the row fails. As an iterator, the method does nothing until it is enumerated.
        yield return Disposable.Create(() => text.Value = "");
        if (text.Value == "dye")
        {
            throw new InvalidOperationException("Bang.");
        }
    }
}

internal sealed class BagList : CollectionPresenter<Bag, BagRow>;
