/*
 * Shows the casing state to the view: PublishOutputs copies the local flag, the text key and the
 * progress of the hold into one Model, which stays the same object throughout.
 */
using Engine.Mathematics;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed partial class CasingMode : IProvideModelOutput<CasingMode.Model>
{
    private readonly Model _model = new();

    public Model GetModel() => _model;

    protected override void PublishOutputs()
    {
        _model.CasingModeActive.Value = CasingModeActiveLocal;
        _model.MaskEquipText.Value = _maskEquipText;
        // A hold from 10 to 11 gives 0.25 at 10.25. The clamp matters because the mask goes on
        // only after the end time has passed.
        _model.MaskEquipProgressFraction.Value = MaskEquipInProgress
            ? Scalars.Clamp01((Runner.SimulationTime - MaskEquipStartTime) / (MaskEquipEndTime - MaskEquipStartTime))
            : 0;
    }

    /// <summary>The time before the mask goes on.</summary>
    public sealed class Model
    {
        public ReactiveProperty<bool> CasingModeActive { get; } = new();

        /// <summary>A text key.</summary>
        public ReactiveProperty<string> MaskEquipText { get; } = new("");
        public ReactiveProperty<float> MaskEquipProgressFraction { get; } = new();
    }
}
