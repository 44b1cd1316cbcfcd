using Nimbara.Samples;

return WindowHost.Run(new WindowOptions { Title = "Style sheet" }, StyleSheet.Open);
