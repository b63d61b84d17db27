using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>A character's hand on doors, drills and bags.</summary>
public sealed partial class Interactor : IProvideModelOutput<Interactor.Model>
{
    private readonly Model _model = new();

    public Model GetModel() => _model;

    public sealed class Model;
}
