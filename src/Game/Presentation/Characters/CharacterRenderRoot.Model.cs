using Engine.Reactive;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Presentation;

public sealed partial class CharacterRenderRoot : IProvideModelOutput<CharacterRenderRoot.Model>
{
    private readonly Model _model = new() { FirearmRenderModels = [new(), new()] };

    public Model GetModel() => _model;

    /// <summary>The looks that the HUD borrows from a character.</summary>
    public sealed class Model
    {
        /// <summary>The looks of the firearm in each slot.</summary>
        public FirearmRenderModel[] FirearmRenderModels { get; set; } = [];
    }

    public sealed class FirearmRenderModel
    {
        public ReactiveProperty<Sprite?> FirearmIcon { get; } = new();
    }
}
