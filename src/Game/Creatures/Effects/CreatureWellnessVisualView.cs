namespace Nimbara.Creatures;

/// <summary>Shows how a creature feels.</summary>
public sealed class CreatureWellnessVisualView : View
{
    private readonly CreatureWellnessVisualController controller = new();

    /// <param name="sicknessTier">See <see cref="CreatureWellness.CreatureHealth.GetSicknessTier"/>.</param>
    public void SetViewSicknessTier(int sicknessTier)
    {
        controller.UpdateMaterialFromSicknessTier(sicknessTier);
        if (Owner.Get<CreatureVfxView>() is { } effects)
            effects.UpdateVfxFromSicknessTier(sicknessTier, CreatureManager.HealthLevelConfig.Count);
        else
            Log.Info("CreatureVfxView not found on this GameObject.");
    }

    protected override void OnCreated()
    {
        if (CreatureManager.Instance is not { } manager)
        {
            Log.Error("Creature Manager does not exist.");
            return;
        }

        controller.Initialize(manager.WellnessDateModel);
        controller.BindView(this);
    }
}
