namespace Trelvane.Core.Rendering.Util;

public sealed class MaterialFloatUIControl : ToolSlider
{
    public MaterialFloatUIControl(Material material, ShaderProperty property, float value)
        : base(property.Name, value, 0, PostProcessFloatUIControl.MaxFor(value)) =>
        Slider.Changed += changed => material.Set(property.Name, changed);
}

public sealed class MaterialColourUIControl : BaseMaterialColourParam
{
    private readonly Material material;

    public MaterialColourUIControl(Material material, ShaderProperty property, Color value) : base(property.Name)
    {
        this.material = material;
        Begin(value);
    }

    protected override void Apply(Color color) => material.Set(ParamName, color);
}
