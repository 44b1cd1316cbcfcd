namespace Nimbara.Creatures;

/// <summary>Tints a creature by how sick it is.</summary>
public sealed class CreatureWellnessVisualController : Controller<CreatureWellnessVisualModel, CreatureWellnessVisualView>
{
    /// <param name="sicknessTier">0 for one that is well.</param>
    public void UpdateMaterialFromSicknessTier(int sicknessTier)
    {
        if (Model is not { } model)
            return;
        foreach (var skin in View.Owner.GetAllInChildren<CreatureSkin>(includeInactive: true))
        {
            foreach (var material in skin.Materials)
            {
                material.Set("_WellnessFactor", sicknessTier);
                material.Set("_TintGlowPowFactor", model.TintPowerFactor);
                material.Set("_WellnessBaseDesat", model.BaseDesaturationFactor);
                material.Set("_WellnessMinEmission", model.MinEmissionFactor);
                material.Set("_WellnessTint", model.TintColour);
                material.Set("_WellnessNoiseScrollSpeed", new Vector4(model.NoiseScrollSpeed, 0, 0));
            }
        }
    }
}
