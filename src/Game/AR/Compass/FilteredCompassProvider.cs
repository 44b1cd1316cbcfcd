namespace Nimbara.AR;

/// <summary>The phone's compass without its jitter: the mean of the last readings.</summary>
[ExecutionOrder(-100)]
public sealed class FilteredCompassProvider : Component
{
    private const float NorthernEdge = 60;

    private float[]? headingSamples;
    private int currentSampleIndex;
    private float runningSum;
    private float previousCompassValue;

    public int SampleCount { get; init; } = 10;

    /// <summary>In degrees. Near north it can lie slightly outside 0 to 360.</summary>
    public float TrueHeading { get; private set; }

    public float RawTrueHeading { get; private set; }

    public bool HasReading => headingSamples is not null;

    protected override void OnUpdate() => Read(Device.Location.Heading);

    /// <summary>The phone may point elsewhere when the compass is needed again.</summary>
    protected override void OnDisabled() => headingSamples = null;

    internal void Read(float heading)
    {
        RawTrueHeading = heading;
        if (headingSamples is null)
        {
            headingSamples = new float[SampleCount];
            Array.Fill(headingSamples, heading);
            (runningSum, previousCompassValue) = (heading * SampleCount, heading);
        }

        // When the heading crosses north, the older readings are shifted by a full turn. Otherwise the mean would swing
        // through south.
        var turns = (previousCompassValue, heading) switch
        {
            ( > 360 - NorthernEdge, >= 0 and < NorthernEdge) => -360,
            ( >= 0 and < NorthernEdge, > 360 - NorthernEdge) => 360,
            _ => 0,
        };
        for (var i = 0; turns != 0 && i < SampleCount; i++)
            headingSamples[i] += turns;
        previousCompassValue = heading;
        runningSum += turns * SampleCount + heading - headingSamples[currentSampleIndex];
        headingSamples[currentSampleIndex] = heading;
        currentSampleIndex = (currentSampleIndex + 1) % SampleCount;
        TrueHeading = runningSum / SampleCount;
    }
}
