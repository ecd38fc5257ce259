/*
 * Draws a frame from a DrawList: Draw clears the window, sends all vertices at once, then goes
 * through the runs in order, binding each one's page and clip before its indexed call. The index
 * buffer holds a fixed pattern that fits any quads, so it is refilled only when a list outgrows
 * it. Pages reach the graphics card when a run first needs them, later only their changed rows.
 * Gl.Load must have run before an instance is made, as a field initialiser already builds the
 * shader program.
 */
using System.Runtime.CompilerServices;

namespace Trovanites.Desktop;

/// Hands a draw list to the graphics card: one buffer, one shader, one call for each run.
sealed unsafe class QuadDrawer
{
    /// Beside the canvas, like the outlines within it.
    static readonly Color Around = Color.Hex("#1B1532");

    readonly int program = Gl.Program(VertexSource, FragmentSource), array, buffer, indices;
    /// <summary>
    /// Quads that the index buffer has room for; 0 until the first list with content.
    /// </summary>
    int indexed;

    public QuadDrawer()
    {
        // A number from another context means nothing in this one. With 0, Upload makes the
        // texture anew.
        TexturePage.Blank.Texture = 0;   // shared by all games of the process, also by one whose window has closed
        int id;
        Gl.GenVertexArrays(1, &id);
        Gl.BindVertexArray(array = id);
        Gl.GenBuffers(1, &id);
        Gl.BindBuffer(Gl.ArrayBuffer, buffer = id);
        Gl.GenBuffers(1, &id);
        // The vertex array remembers this binding, so it must be bound before.
        Gl.BindBuffer(Gl.ElementBuffer, indices = id);
        Attribute(0, 2, Gl.Float, 0);
        Attribute(1, 2, Gl.Float, 8);
        // Three colours of four bytes at 16, 20 and 24, after two pairs of floats. Offsets and
        // order must match the fields of Vertex and the locations in the shader.
        for (int i = 0; i < 3; i++) Attribute(2 + i, 4, Gl.UnsignedByte, 16 + 4 * i);
    }

    static void Attribute(int index, int size, int type, int offset)
    {
        // The pointer belongs to the buffer bound at this moment. Bytes are normalised, so 255
        // arrives as 1.0.
        Gl.EnableVertexAttribArray(index);
        Gl.VertexAttribPointer(index, size, type, (byte)(type == Gl.UnsignedByte ? 1 : 0), Unsafe.SizeOf<Vertex>(), offset);
    }

    public void Draw(DrawList list, in Letterbox box)
    {
        // Clearing heeds the scissor but not the viewport, so the strips around the canvas get
        // their colour, too.
        Gl.Disable(Gl.ScissorTest);
        Gl.ClearColor(Around.R, Around.G, Around.B, 1);
        Gl.Clear(Gl.ColorBufferBit);
        if (list.QuadCount == 0) return;
        // OpenGL counts from below: a box 960 high, 1 from the top of a window of 963, starts at
        // 2.
        Gl.Viewport(box.X, box.WindowHeight - box.Y - box.Height, box.Width, box.Height);
        Gl.Enable(Gl.Blend);
        // Colours come already multiplied by their alpha, so the source counts in full.
        Gl.BlendFunc(Gl.One, Gl.OneMinusSourceAlpha);
        Gl.UseProgram(program);
        Gl.BindVertexArray(array);
        Reserve(list.QuadCount);
        Gl.BindBuffer(Gl.ArrayBuffer, buffer);
        fixed (Vertex* vertices = list.Vertices) Gl.BufferData(Gl.ArrayBuffer, (nint)list.QuadCount * 4 * sizeof(Vertex), vertices, Gl.StreamDraw);
        bool clipped = false;
        foreach (ref readonly var run in list.Runs)
        {
            Upload(run.Page);
            if (run.Clip is { } clip)
            {
                if (!clipped) Gl.Enable(Gl.ScissorTest);
                box.Scissor(clip, out int x, out int y, out int width, out int height);
                Gl.Scissor(x, y, width, height);
            }
            else if (clipped) Gl.Disable(Gl.ScissorTest);
            clipped = run.Clip != null;
            // The offset is in bytes: a run that starts at quad 3 begins at 3 * 6 * 4 = 72.
            Gl.DrawElements(Gl.Triangles, run.Count * 6, Gl.UnsignedInt, (nint)run.First * 6 * sizeof(int));
        }
        if (clipped) Gl.Disable(Gl.ScissorTest);
    }

    void Reserve(int quads)
    {
        if (quads <= indexed) return;
        // Twice the need, so that a slowly growing list doesn't refill the buffer each frame.
        indexed = Math.Max(8192, quads * 2);
        var corners = new int[indexed * 6];
        ReadOnlySpan<int> quad = [0, 1, 2, 0, 2, 3];
        // Four corners make two triangles: quad 1 gets 4, 5, 6 and 4, 6, 7.
        for (int i = 0; i < corners.Length; i++) corners[i] = i / 6 * 4 + quad[i % 6];
        Gl.BindBuffer(Gl.ElementBuffer, indices);
        fixed (int* p = corners) Gl.BufferData(Gl.ElementBuffer, (nint)corners.Length * sizeof(int), p, Gl.StaticDraw);
    }

    /// Binds the page and sends the rows that changed.
    static void Upload(TexturePage page)
    {
        // Gl.Texture leaves the new texture bound, so the page is bound on either way out.
        if (page.Texture == 0) page.Texture = Gl.Texture(page.Pixels!, page.Width, page.Height);
        else
        {
            Gl.BindTexture(Gl.Texture2D, page.Texture);
            if (page.DirtyFrom >= page.DirtyTo) return;
            // Whole rows lie one after another at four bytes a pixel, so the first changed one
            // starts at DirtyFrom * Width * 4.
            fixed (byte* p = page.Pixels)
                Gl.TexSubImage2D(Gl.Texture2D, 0, 0, page.DirtyFrom, page.Width, page.DirtyTo - page.DirtyFrom, Gl.Rgba, Gl.UnsignedByte, p + (nint)page.DirtyFrom * page.Width * 4);
        }
        page.MarkClean();
    }

    /// <summary>
    /// Places count from the middle of the canvas, so (540, 960) is its upper right corner. Flat
    /// values come from a triangle's last corner, here 2 or 3, so a quad's corners must agree on fx
    /// and black.
    /// </summary>
    const string VertexSource = """
        #version 330
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 color;
        layout(location = 3) in vec4 fx;
        layout(location = 4) in vec4 black;
        out vec2 vUv;
        out vec4 vColor;
        flat out vec4 vFx;
        flat out vec3 vBlack;
        void main() {
          vUv = uv;
          vColor = color;
          vFx = fx;
          vBlack = black.rgb;
          gl_Position = vec4(place / vec2(540.0, 960.0), 0.0, 1.0);
        }
        """;

    /// <summary>
    /// White is t.aaa, as the page's colours are multiplied by alpha. Fx x inverts, y greys, z
    /// whitens, and w lowers alpha alone, so that at 1 the colour is added to what lies below. An
    /// opaque black pixel takes the colour in black, a white one that in color.
    /// </summary>
    const string FragmentSource = """
        #version 330
        in vec2 vUv;
        in vec4 vColor;
        flat in vec4 vFx;
        flat in vec3 vBlack;
        out vec4 result;
        uniform sampler2D page;
        // What was dark would be glaring when inverted, and hide numbers.
        const vec3 dusk = vec3(0.63, 0.6, 0.75);
        void main() {
          vec4 t = texture(page, vUv);
          vec3 c = mix(t.rgb, vec3(dot(t.rgb, vec3(0.299, 0.587, 0.114))), vFx.y);
          c = mix(c, (t.aaa - c) * dusk, vFx.x);
          c = c * vColor.rgb + (t.a - max(max(c.r, c.g), c.b)) * vBlack;
          c = mix(c, t.aaa, vFx.z);
          result = vec4(c, t.a * (1.0 - vFx.w)) * vColor.a;
        }
        """;
}
